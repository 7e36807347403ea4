#pragma once

#include "components/pages/PageObject.h"
#include "warehouse/grid/BeadGridCells.h"

/// The beads of the active brand and set, to choose those that come in or go out.
class EntryColors : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool onlyOwned MEMBER m_onlyOwned NOTIFY wished)
    /// Only this one, unless empty.
    Q_PROPERTY(QString series MEMBER m_series NOTIFY wished)

    Q_PROPERTY(BeadGridCells *cells READ cells CONSTANT)
    Q_PROPERTY(QStringList allSeries MEMBER m_allSeries NOTIFY changed)
    /// What the letters of some series mean, each a BeadFinish.
    Q_PROPERTY(QVariantList finishes READ finishes NOTIFY changed)
    // Of the colours that the user has.
    Q_PROPERTY(int colorCount MEMBER m_colorCount NOTIFY changed)
    Q_PROPERTY(qint64 beadCount MEMBER m_beadCount NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    BeadGridCells *cells() { return &m_cells; }
    QVariantList finishes() const;

signals:
    void wished();
    void changed();

private:
    void show();

    bool m_onlyOwned = false;
    QString m_series;

    BeadGridCells m_cells;
    QStringList m_allSeries;
    int m_colorCount = 0;
    qint64 m_beadCount = 0;
};
