#pragma once

#include "components/pages/PageObject.h"
#include "warehouse/entry/EntryBooking.h"

/// Beads that come into the stock by a text such as "A01 22, B03 44", as people write or copy it.
class QuickStockIn : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString text MEMBER m_text NOTIFY textChanged)
    // What the text tells, whether the brand has these colours or not.
    Q_PROPERTY(int colorCount READ colorCount NOTIFY changed)
    Q_PROPERTY(qint64 beadCount READ beadCount NOTIFY changed)
    /// Texts like "A01 ×22" for the colours that the brand has.
    Q_PROPERTY(QStringList found READ found NOTIFY changed)
    /// The codes that it does not have.
    Q_PROPERTY(QString unknown READ unknown NOTIFY changed)
    Q_PROPERTY(PageAction *booking MEMBER booking CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    int colorCount() const { return int(m_lines.size()); }
    qint64 beadCount() const;
    QStringList found() const;
    QString unknown() const { return m_found.unknownText(); }

    PageAction *const booking = new PageAction(this);
    Q_INVOKABLE void book();

signals:
    void textChanged();
    void changed();
    void booked();

private:
    void look();

    QString m_text;
    QList<StockLine> m_lines;
    FoundLines m_found;
};
