/*
 * Computes a place for every bead but keeps rows only for those near the seen part. arrange()
 * turns the sorted beads and the width into places, series and tops; look() passes on the scroll
 * position, and fillCells() searches the places for the beads to show. A bead's number modulo the
 * count of rows gives its row, so scrolling changes just the rows whose bead is replaced.
 * fillTitles() treats the titles in the same way. Cells appear once both a width and a seen height
 * are known.
 */
#include "BeadGridCells.h"

#include <QTimer>
#include <algorithm>
#include <cmath>

static QString seriesOf(const BeadItem &bead) { return bead.series.isEmpty() ? "#" : bead.series; }

void BeadGridCells::setBeads(QList<BeadItem> beads, const QList<BeadFinish> &finishes)
{
    // Series come first, because arrange() ends a group at the first bead of another series.
    std::ranges::sort(beads, {}, [](const BeadItem &bead) { return std::pair(seriesOf(bead), bead.code); });
    m_beads = std::move(beads);
    m_finishes = finishes;
    arrange();
}

void BeadGridCells::setWidth(double width)
{
    if (std::exchange(m_width, width) != width)
        arrange();
}

void BeadGridCells::look(double top, double height)
{
    m_top = top;
    m_seenHeight = height;
    fillCells();
}

int BeadGridCells::columns() const { return m_width >= 1100 ? 12 : m_width >= 900 ? 10 : m_width >= 680 ? 8 : 6; }

void BeadGridCells::arrange()
{
    // The last column has no gap after it, so one is added before dividing: a width of 712 with 8
    // columns gives a step of 90 and cells of 82.
    const double step = (m_width + gap) / columns();
    m_cellSize = std::max(0.0, std::floor(step - gap));
    m_series.clear();
    m_tops.clear();
    m_places.clear();
    double y = 0;
    for (auto first = m_beads.cbegin(); first != m_beads.cend();) {
        GridSeries series;
        series.series = seriesOf(*first);
        const auto end =
            std::find_if(first, m_beads.cend(), [&](const BeadItem &bead) { return seriesOf(bead) != series.series; });
        series.colorsOfSeries = int(end - first);
        series.top = y;
        const auto finish = std::ranges::find(m_finishes, series.series, &BeadFinish::series);
        if (finish != m_finishes.cend())
            series.finish = finish->textKey;
        m_series += QVariant::fromValue(series);
        m_tops += y;

        y += titleHeight;
        for (int i = 0; i < series.colorsOfSeries; ++i)
            m_places += {std::round(i % columns() * step), y + i / columns() * (m_cellSize + gap)};
        // Every series found here has at least one bead, so there is a last place.
        y = m_places.last().y() + m_cellSize + gap;
        first = end;
    }
    m_height = y;
    emit arranged();
    fillCells();
}

/// The most titles that a part of this height can show, wherever it begins.
static qsizetype mostTogether(const QList<double> &tops, double height)
{
    qsizetype most = 0;
    for (auto first = tops.begin(), end = first; first != tops.end(); ++first) {
        // The tops ascend, so the end only moves forward. With tops 0, 134 and 268 and a height of
        // 200, the most is 2.
        end = std::lower_bound(end, tops.end(), *first + height);
        most = std::max(most, end - first);
    }
    return most;
}

void BeadGridCells::fillTitles()
{
    // A title that begins up to its own height above the seen part may still reach into it.
    const double above = m_top - titleHeight;
    const qsizetype most = mostTogether(m_tops, m_seenHeight + titleHeight);
    // There are at least as many slots as titles seen together, so no two numbers in a row fall on
    // the same one. The list never shrinks, which keeps slots stable while scrolling.
    QVariantList titles(std::max(m_titles.size(), most), QVariant::fromValue(GridSeries()));
    const auto first = std::ranges::lower_bound(m_tops, above);
    const auto end = std::ranges::lower_bound(m_tops, m_top + m_seenHeight);
    for (qsizetype number = first - m_tops.begin(); number < end - m_tops.begin(); ++number)
        titles[number % titles.size()] = m_series[number];
    if (titles == m_titles)
        return;
    m_titles = titles;
    emit titlesChanged();
}

void BeadGridCells::fillCells()
{
    if (m_cellSize <= 0 || m_seenHeight <= 0)
        return;
    fillTitles();
    // Some lines more at either end, where the keyboard leads to.
    const double line = m_cellSize + gap;
    const auto firstBelow = [&places = std::as_const(m_places)](double y) {
        return int(std::ranges::lower_bound(places, y, {}, &QPointF::y) - places.begin());
    };
    // Places are upper edges, so two lines are needed above to have one that is wholly hidden, but
    // one is enough below.
    m_first = firstBelow(m_top - 2 * line);
    m_end = firstBelow(m_top + m_seenHeight + line);

    // At first only those that are needed, so that the beads are there at once. The others come before anybody scrolls.
    qsizetype count = m_end - m_first;
    // Enough for any scroll position: a height of 900 with lines of 90 and 8 columns makes 15
    // lines, or 120 rows.
    if (!m_cells.isEmpty())
        count = qsizetype(m_seenHeight / line + 5) * columns();
    else if (count > 0)
        QTimer::singleShot(200, this, &BeadGridCells::fillCells);
    QList<Cell> cells(std::max(m_cells.size(), count));
    // With 120 rows bead 125 takes row 5, where bead 5 was. rowOf() relies on the same rule.
    for (int number = m_first; number < m_end; ++number)
        cells[number % cells.size()] = {number, m_beads[number], m_places[number]};
    // More rows also change the remainders, so the old rows are brought up to date before new ones
    // are announced.
    for (int row = 0; row < m_cells.size(); ++row) {
        if (m_cells[row] == cells[row])
            continue;
        m_cells[row] = cells[row];
        emit dataChanged(index(row), index(row));
    }
    if (cells.size() > m_cells.size()) {
        beginInsertRows({}, int(m_cells.size()), int(cells.size()) - 1);
        m_cells = cells;
        endInsertRows();
    }
    emit seen();
}

int BeadGridCells::nearestInLine(int bead, int step) const
{
    const auto isThere = [this](int number) { return number >= 0 && number < m_places.size(); };
    const QPointF from = m_places.value(bead);
    int nearest = bead;
    // Leaves the line at its near end: going down this stops at the first bead of the next line,
    // going up at the last of the one before.
    while (isThere(nearest) && m_places[nearest].y() == from.y())
        nearest += step;
    if (!isThere(nearest))
        return bead;
    const double y = m_places[nearest].y();
    // Walks on until the column is reached or the line ends, so from column 3 a line of two beads
    // gives its second.
    while (isThere(nearest + step) && m_places[nearest + step].y() == y
           && (step < 0 ? m_places[nearest].x() > from.x() : m_places[nearest].x() < from.x()))
        nearest += step;
    return nearest;
}

QVariant BeadGridCells::data(const QModelIndex &index, int role) const
{
    const Cell &cell = m_cells[index.row()];
    switch (role) {
    case beadRole:
        return QVariant::fromValue(cell.bead);
    case numberRole:
        return cell.number;
    case placeRole:
        return cell.place;
    default:
        return {};
    }
}

QHash<int, QByteArray> BeadGridCells::roleNames() const
{
    return {{beadRole, "bead"}, {numberRole, "number"}, {placeRole, "place"}};
}
