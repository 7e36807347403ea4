#pragma once

#include "components/pages/PageObject.h"
#include "warehouse/entry/EntryBooking.h"
#include "warehouse/entry/EntryLines.h"

/// What the user enters to bring beads into the stock or to take them out, and how that is booked.
class StockEntry : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool isStockIn MEMBER m_isStockIn NOTIFY changed REQUIRED)
    Q_PROPERTY(EntryLines *lines READ lines CONSTANT)
    Q_PROPERTY(QString note MEMBER m_note NOTIFY changed)

    /// Whether the beads are those of a system that the user has made, with whatever codes he likes.
    Q_PROPERTY(bool hasOwnCodes READ hasOwnCodes CONSTANT)
    /// The brand that has the sets to choose from. Own colour systems have none, but mostly the codes of this one.
    Q_PROPERTY(QString brandOfSets READ brandOfSets NOTIFY changed)
    /// How many colours the chosen set has, or 0 for none.
    Q_PROPERTY(int setSize MEMBER m_setSize NOTIFY changed)
    Q_PROPERTY(QString beadsPerColor MEMBER m_beadsPerColor NOTIFY changed)
    Q_PROPERTY(bool clearsOthers MEMBER m_clearsOthers NOTIFY changed)

    Q_PROPERTY(PageAction *booking MEMBER booking CONSTANT)
    Q_PROPERTY(PageAction *importing MEMBER importing CONSTANT)
    Q_PROPERTY(PageAction *savingTemplate MEMBER savingTemplate CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    /// Fills in packs of the shopping list that have come, each a RestockItem.
    Q_INVOKABLE void fillIn(const QVariantList &items);
    EntryLines *lines() { return &m_lines; }
    bool hasOwnCodes() const;
    QString brandOfSets() const;
    /// The codes of which the user has more beads than the chosen set would leave him.
    Q_INVOKABLE QString codesAboveSet() const;

    /// From now on nobody leaves the page with lines that he has typed, unless he wants to.
    Q_INVOKABLE void joinPage();

    PageAction *const booking = new PageAction(this);
    /// Books everything that was entered, or nothing.
    Q_INVOKABLE void book();

    PageAction *const importing = new PageAction(this);
    Q_INVOKABLE void importFile();

    PageAction *const savingTemplate = new PageAction(this);
    /// Saves a file that shows how a list for importFile() looks.
    Q_INVOKABLE void saveTemplate();

signals:
    void changed();
    /// Nothing is left to book.
    void booked();
    /// There are lines to look at.
    void linesLeft();

private:
    bool hasUnbookedLines() const { return m_isTyped && m_lines.hasFilled(); }
    StockOrder order() const;
    QStringList codesOfSet() const;
    [[nodiscard]] QCoro::Task<FoundLines> bookAll();
    /// After a booking, once the user has said whether these are to stay off his shopping list.
    void goOnWithout(const QList<RestockItem> &packs);
    [[nodiscard]] QCoro::Task<std::optional<StockList>> readFile();
    void knowCodes();
    QString text(const QString &key, const QVariantMap &values = {}) const;

    PageAction *const m_asking = new PageAction(this);
    bool m_isStockIn = true;
    EntryLines m_lines;
    /// Whether the lines hold more than what was filled in and booked.
    bool m_isTyped = false;
    /// What of the shopping list was filled in, until it is booked.
    QList<RestockItem> m_bought;
    QString m_note;
    int m_setSize = 0;
    QString m_beadsPerColor = "1000";
    bool m_clearsOthers = false;
};
