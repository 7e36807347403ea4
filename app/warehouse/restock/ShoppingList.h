#pragma once

#include "beads/restock/RestockItem.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// A line of the shopping list as it is shown.
struct ShoppingLine {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(RestockItem, item)
    FIELD(QString, brand)
    /// Only the first line of a brand tells how many lines this has.
    FIELD(int, linesOfBrand)

    bool operator==(const ShoppingLine &) const = default;
};

/// The packs of beads that the user wants to buy, brand by brand.
class ShoppingList : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *lines READ lines CONSTANT)
    Q_PROPERTY(int colors READ colors NOTIFY changed)
    Q_PROPERTY(qint64 packs READ packs NOTIFY changed)
    Q_PROPERTY(qint64 beads READ beads NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *lines() { return &m_lines; }
    int colors() const { return m_lines.rowCount(); }
    qint64 packs() const;
    qint64 beads() const;

    Q_INVOKABLE void addPacks(qint64 id, int packs);
    Q_INVOKABLE void changePacks(qint64 id, int packs, int packSize);
    Q_INVOKABLE void remove(qint64 id);
    Q_INVOKABLE void clear();

    Q_INVOKABLE void copy() const;
    /// Opens the page that brings the beads of the active brand into the stock.
    Q_INVOKABLE void bookIn() const;

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<QList<ShoppingLine>> load();
    template <class Work, class... Values> void change(Work work, Values... values);

    PageAction m_changing{this};
    PagedListOf<ShoppingLine> m_lines{[this] { return load(); }};
};
