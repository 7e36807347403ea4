#include "BeadPalette.h"

#include "conversion/extractor/ImageMeasures.h"
#include "core/tasks/ParallelFor.h"
#include "patterns/colors/HexColor.h"
#include "patterns/colors/NearestLook.h"

#include <QSet>

bool isStrong(QRgb color)
{
    const int largest = std::max({qRed(color), qGreen(color), qBlue(color)});
    const int smallest = std::min({qRed(color), qGreen(color), qBlue(color)});
    const double saturation = largest ? double(largest - smallest) / largest * 100 : 0;
    return saturation > 55 || lumaOf(color) < 50;
}

/// Also knows the short form "#RGB". What cannot be read is black.
static QRgb beadColor(const QString &text)
{
    QString digits = text.trimmed();
    if (digits.startsWith('#'))
        digits.remove(0, 1);
    if (digits.size() == 3) {
        for (const int place : {2, 1, 0})
            digits.insert(place, digits[place]);
    }
    return parseHexColor(digits).value_or(0) | 0xFF000000;
}

PreparedPalette::PreparedPalette(const QList<PixelColor> &palette)
{
    QSet<QString> codes;
    for (const PixelColor &entry : palette) {
        // Cells name their bead by its code, so a code that comes again could never be told from the first one.
        if (codes.contains(entry.code))
            continue;
        codes += entry.code;
        const QRgb color = beadColor(entry.color);
        m_entries.push_back({entry.code, color, labFromRgb(color), isStrong(color)});
    }
    m_distances.resize(m_entries.size() * m_entries.size());
}

int PreparedPalette::nearestPaletteIndex(QRgb color) const
{
    const Lab lab = labFromRgb(color);
    return placeOfNearestLook(m_entries, &PreparedColor::lab, lab,
                              [&](int index) { return cie76(lab, m_entries[index].lab); });
}

double PreparedPalette::pairDistance(int first, int second) const
{
    if (first == second)
        return 0;
    double &distance = m_distances[size_t(std::min(first, second)) * m_entries.size() + std::max(first, second)];
    if (distance == 0)
        distance = ciede2000(m_entries[first].lab, m_entries[second].lab);
    return distance;
}

IndexGrid mapCells(const CellGrid &cells, const PreparedPalette &palette)
{
    // Most cells share their colour with others.
    QHash<QRgb, int> placeOfColor;
    std::vector<QRgb> colors;
    for (const ExtractCell &cell : cells.cells) {
        if (!cell.empty && !placeOfColor.contains(cell.color)) {
            placeOfColor.insert(cell.color, int(colors.size()));
            colors.push_back(cell.color);
        }
    }
    std::vector<int> beads(colors.size());
    parallelFor(int(colors.size()), [&](int place) { beads[place] = palette.nearestPaletteIndex(colors[place]); });

    IndexGrid grid(cells.columns, cells.rows, -1);
    for (int place = 0; place < grid.count(); ++place) {
        if (!cells[place].empty)
            grid[place] = beads[placeOfColor.value(cells[place].color)];
    }
    return grid;
}
