/*
 * Sets the beads that a pattern needs against the stock. The stock is first summed by normalized
 * code, then each needed colour becomes a line with its status, and the lines are sorted by
 * urgency.
 */
#include "StockComparison.h"

#include "patterns/colors/ColorUsage.h"

static ComparedColor compared(const NeededColor &color, const QHash<QString, qint64> &stock)
{
    ComparedColor line;
    line.code = normalizeColorKey(color.code);
    line.color = color.color;
    line.required = color.count;
    if (line.code.isEmpty() || isHexColorText(line.code)) {
        line.status = ComparedStatus::notComparable;
        return line;
    }
    line.stock = stock.value(line.code);
    line.missing = std::max(line.required - line.stock, qint64(0));
    // A code in stock with 0 beads is insufficient, an absent one notInSystem; if 5 are needed,
    // both miss 5.
    line.status = !stock.contains(line.code) ? ComparedStatus::notInSystem
        : line.missing > 0                   ? ComparedStatus::insufficient
                                             : ComparedStatus::enough;
    return line;
}

QList<ComparedColor> compareWithStock(const QList<NeededColor> &colors, const QList<BeadItem> &stock)
{
    QHash<QString, qint64> beads;
    for (const BeadItem &bead : stock)
        beads[normalizeColorKey(bead.code)] += bead.quantity;
    QList<ComparedColor> lines;
    for (const NeededColor &color : colors) {
        if (color.count > 0)
            lines += compared(color, beads);
    }
    // Where equally many are missing, the larger need comes first; full ties keep their order.
    std::ranges::stable_sort(lines, std::greater(),
                             [](const ComparedColor &line) { return std::pair(line.missing, line.required); });
    return lines;
}
