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
    /// The codes that it does not have, and those whose number isn't clear.
    Q_PROPERTY(QString unknown READ unknown NOTIFY changed)
    Q_PROPERTY(QString unclear READ unclear NOTIFY changed)
    /// The numbers of which the user has to say which counts the beads, each {value, label}, and his answer.
    Q_PROPERTY(QVariantList places MEMBER m_places NOTIFY changed)
    Q_PROPERTY(QVariant place MEMBER m_place NOTIFY textChanged)
    Q_PROPERTY(PageAction *booking MEMBER booking CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    int colorCount() const { return int(m_lines.size()); }
    qint64 beadCount() const;
    QStringList found() const;
    QString unknown() const { return m_found.unknownText(); }
    QString unclear() const { return textOf(m_unclearCodes); }

    PageAction *const booking = new PageAction(this);
    Q_INVOKABLE void book();

signals:
    void textChanged();
    void changed();
    /// With the lines that could not be booked.
    void booked(const QString &rest);

private:
    void look();

    QString m_text;
    QVariantList m_places;
    QVariant m_place;
    /// Those whose number is clear.
    QList<StockLine> m_lines;
    FoundLines m_found;
    QStringList m_unclearCodes;
};
