#include "SheetLegend.h"

#include "patterns/colors/HexColor.h"

static QString nameOfCell(const QString &code) { return code.startsWith('#') ? code.mid(1) : code; }

struct CountedColor : SheetLegendEntry {
    /// Its place in the palette.
    int order = std::numeric_limits<int>::max();
};

QList<SheetLegendEntry> buildSheetLegend(const ExportSource &source)
{
    QHash<QRgb, CountedColor> ofPalette;
    for (int i = 0; i < source.colors.size(); ++i) {
        const QRgb color = colorOf(source.colors[i]);
        if (!ofPalette.contains(color))
            ofPalette[color] = {{color, 0, source.colors[i].code}, i};
    }

    QHash<QRgb, CountedColor> counted;
    CountedColor *last = nullptr; // a colour seldom comes alone
    for (int y = 0; y < source.cells.height(); ++y) {
        const auto line = reinterpret_cast<const QRgb *>(source.cells.constScanLine(y));
        for (int x = 0; x < source.cells.width(); ++x) {
            if (qAlpha(line[x]) == 0)
                continue;
            if (!last || last->color != line[x]) {
                auto entry = counted.find(line[x]);
                if (entry == counted.end())
                    entry = counted.insert(line[x], ofPalette.value(line[x], {{line[x], 0, {}}}));
                last = &*entry;
            }
            ++last->count;
            if (last->code.isEmpty())
                last->code = nameOfCell(source.codes.at(x, y));
        }
    }

    QList<CountedColor> sorted = counted.values();
    std::ranges::sort(sorted, {}, [](const CountedColor &entry) {
        return std::tuple(-entry.count, entry.order, entry.color);
    });
    QList<SheetLegendEntry> legend;
    int nameless = 0;
    for (SheetLegendEntry entry : sorted) {
        if (entry.code.isEmpty())
            entry.code = QString("P%1").arg(++nameless, 2, 10, QChar('0'));
        legend += entry;
    }
    return legend;
}
