#pragma once

#include "beads/stock/BeadItem.h"
#include "beads/systems/BeadSeries.h"

#include <QAbstractListModel>
#include <QPointF>
#include <QQmlEngine>

/// Beads that stand together below a title.
struct GridSeries {
    Q_GADGET
    FIELD(QString, series)
    /// The key of the text that names the finish, if it has one.
    FIELD(QString, finish)
    FIELD(int, colorsOfSeries)
    FIELD(double, top)

    /// So that views leave titles alone that stay as they are.
    bool operator==(const GridSeries &) const = default;
};

/// Lays out beads, series by series, and has a row for each cell of the part that can be seen. While one scrolls, the
/// cells that leave at one end show the beads that come in at the other, so none is ever built.
class BeadGridCells : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("the object of a page makes it")

    /// Each a GridSeries.
    Q_PROPERTY(QVariantList series READ series NOTIFY arranged)
    /// Those of them whose titles can be seen. Each keeps its place in the list while it is seen; the others are empty.
    Q_PROPERTY(QVariantList titles MEMBER m_titles NOTIFY titlesChanged)
    Q_PROPERTY(double height READ height NOTIFY arranged)
    Q_PROPERTY(double cellSize READ cellSize NOTIFY arranged)
    /// The numbers of the beads that have a cell now.
    Q_PROPERTY(int first READ first NOTIFY seen)
    Q_PROPERTY(int last READ last NOTIFY seen)

public:
    static constexpr double gap = 8;
    static constexpr double titleHeight = 44;

    using QAbstractListModel::QAbstractListModel;

    void setBeads(QList<BeadItem> beads, const QList<BeadFinish> &finishes);
    Q_INVOKABLE void setWidth(double width);
    /// Tells which part can be seen.
    Q_INVOKABLE void look(double top, double height);

    /// The row of the cell that shows a bead while it is seen.
    Q_INVOKABLE int rowOf(int bead) const { return m_cells.isEmpty() ? -1 : int(bead % m_cells.size()); }
    Q_INVOKABLE QPointF placeOf(int bead) const { return m_places.value(bead); }
    /// The bead in the next line, or in the one before for -1, that lies nearest; the bead itself at either end.
    Q_INVOKABLE int nearestInLine(int bead, int step) const;

    QVariantList series() const { return m_series; }
    double height() const { return m_height; }
    double cellSize() const { return m_cellSize; }
    int first() const { return m_first; }
    int last() const { return m_end - 1; }

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_cells.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

signals:
    void arranged();
    void seen();
    void titlesChanged();

private:
    enum Role { beadRole = Qt::UserRole, numberRole, placeRole };

    struct Cell {
        /// -1 while it shows none.
        int number = -1;
        BeadItem bead;
        QPointF place;

        bool operator==(const Cell &) const = default;
    };

    int columns() const;
    void arrange();
    void fillCells();
    void fillTitles();

    QList<BeadItem> m_beads;
    QList<BeadFinish> m_finishes;
    double m_width = 0;
    double m_top = 0;
    double m_seenHeight = 0;

    QVariantList m_series;
    QList<double> m_tops;
    QVariantList m_titles;
    QList<QPointF> m_places;
    double m_height = 0;
    double m_cellSize = 0;
    int m_first = 0;
    int m_end = 0;
    QList<Cell> m_cells;
};
