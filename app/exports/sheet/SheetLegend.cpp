/*
 * Counts the cells of each code number, merges numbers that lead to the same code into one entry
 * and sorts the entries. Finally it notes for each number where its entry ended up.
 */
#include "SheetLegend.h"

#include "patterns/colors/HexColor.h"

SheetLegend buildSheetLegend(const ExportSource &source)
{
    const QHash<QString, QRgb> colors = colorsByCode(source.colors);
    const QHash<QRgb, QString> codes = codesByColor(source.colors, colors);
    QList<int> counts(source.codes.texts().size() + 1);
    source.codes.numbers().visit(QRect({}, source.size()),
                                 [&](int, int, LayerCells::Number number) { ++counts[number]; });

    QStringList codeOfNumber{QString()};
    QHash<QString, SheetLegendEntry> beads;
    for (const QString &text : source.codes.texts()) {
        const QRgb color = colorOfCell(text, colors);
        // A colour written as hex takes the code of the same palette colour, or else its hex
        // digits without the leading sign.
        const bool isCode = colors.contains(text) || !parseHexColor(text);
        const QString code = isCode ? text : codes.value(color, hexOf(color).sliced(1));
        // The list is as long as the number of the current text, so read this before appending.
        const int count = counts[codeOfNumber.size()];
        codeOfNumber += qAlpha(color) ? code : QString();
        if (qAlpha(color) && count)
            beads[code] = {color, beads[code].count + count, code};
    }

    QHash<QString, qsizetype> order;
    for (const PixelColor &entry : source.colors)
        order.insert(entry.code, order.value(entry.code, order.size()));
    SheetLegend legend{beads.values(), {}};
    std::ranges::sort(legend.entries, {}, [&](const SheetLegendEntry &entry) {
        return std::tuple(-entry.count, order.value(entry.code, order.size()), entry.color, entry.code);
    });
    // Empty and unused codes find no entry and get the place behind the last.
    for (const QString &code : codeOfNumber)
        legend.places += std::ranges::find(legend.entries, code, &SheetLegendEntry::code) - legend.entries.begin();
    return legend;
}
