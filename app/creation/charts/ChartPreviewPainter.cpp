/*
 * Paints the cells of a chart as filled rectangles that stretch to the size of the item, then lays
 * thin grid lines over them if the chart is small enough.
 */
#include "ChartPreviewPainter.h"

#include "patterns/colors/HexColor.h"

#include <QPainter>

/// Larger charts are too fine for lines between the cells.
static constexpr int mostCellsWithLines = 64;

ChartPreviewPainter::ChartPreviewPainter(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setFillColor(Qt::white);
    connect(this, &ChartPreviewPainter::changed, this, [this] { update(); });
}

void ChartPreviewPainter::paint(QPainter *painter)
{
    const qreal cellWidth = width() / m_chart.columns;
    const qreal cellHeight = height() / m_chart.rows;
    const QHash<QString, QRgb> colors = colorsByCode(m_chart.palette);

    painter->setPen(QColor("#FF3B30"));
    for (const ChartCell &cell : m_chart.cells) {
        // From corner to corner, so that no gap opens between two of them.
        const QRectF place(QPointF(cell.column * cellWidth, cell.row * cellHeight),
                           QPointF((cell.column + 1) * cellWidth, (cell.row + 1) * cellHeight));
        // The palette decides the colour; the cell's own one serves when its code is not in there.
        painter->fillRect(place, QColor::fromRgba(colors.value(cell.code, cell.color)));
        // Half a pixel inwards keeps the frame within its cell, where the neighbour's fill cannot
        // cover it: a cell from 0 to 10 is framed from 0.5 to 9.5.
        if (cell.lowConfidence)
            painter->drawRect(place.adjusted(0.5, 0.5, -0.5, -0.5));
    }
    if (std::max(m_chart.columns, m_chart.rows) > mostCellsWithLines)
        return;
    painter->setPen(QPen(QColor(0, 0, 0, 20), 0.5));
    // One line more than there are columns, to close the right edge.
    for (int column = 0; column <= m_chart.columns; ++column)
        painter->drawLine(QLineF(column * cellWidth, 0, column * cellWidth, height()));
    for (int row = 0; row <= m_chart.rows; ++row)
        painter->drawLine(QLineF(0, row * cellHeight, width(), row * cellHeight));
}
