#pragma once

#include "artwork/beads/StockComparison.h"
#include "components/pages/PageObject.h"

/// Whether the user has the beads for a work, in the brand that he works with.
class WorkStock : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Each an ArtworkColor.
    Q_PROPERTY(QVariantList colors WRITE setColors READ colors NOTIFY changed)
    Q_PROPERTY(Verdict verdict READ verdict NOTIFY changed)
    Q_PROPERTY(QString brandName READ brandName NOTIFY changed)
    /// Those of which beads are missing, each a ComparedColor.
    Q_PROPERTY(QVariantList missingColors READ missingColors NOTIFY changed)
    /// How many colours the brand does not have.
    Q_PROPERTY(int foreignColors READ foreignColors NOTIFY changed)
    Q_PROPERTY(qint64 required READ required NOTIFY changed)
    Q_PROPERTY(qint64 missing READ missing NOTIFY changed)
    Q_PROPERTY(PageAction *buying MEMBER buying CONSTANT)

public:
    enum Verdict {
        NoColors,
        NoStock, ///< not even an empty one
        OtherBeads, ///< none of its colours are of the brand
        Enough,
        TooFew,
        Unclear, ///< nothing is missing, but some colours cannot be compared
    };
    Q_ENUM(Verdict)

    using PageObject::PageObject;

    PageAction *const buying = new PageAction(this);

    void classBegin() override;

    QVariantList colors() const { return FieldForm<QList<ArtworkColor>>::show(m_colors).toList(); }
    void setColors(const QVariantList &colors);
    Verdict verdict() const;
    QString brandName() const;
    QVariantList missingColors() const;
    int foreignColors() const { return count(ComparedStatus::notInSystem); }
    qint64 required() const;
    qint64 missing() const;

    /// Lets the user put what is missing on the shopping list, or tells why there is nothing to put there.
    Q_INVOKABLE bool buyMissing();

signals:
    void changed();

private:
    void compare();
    int count(ComparedStatus status) const;

    QList<ArtworkColor> m_colors;
    QList<ComparedColor> m_lines;
};
