#include "BeadPalette.h"

#include "conversion/extractor/ImageMeasures.h"
#include "core/tasks/ParallelFor.h"
#include "patterns/colors/HexColor.h"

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
    struct Candidate {
        double distance;
        int index;
    };
    // The exact comparison is slow, so only the eight that the quick one prefers get it.
    constexpr int most = 8;
    std::array<Candidate, most> candidates;
    int count = 0;
    const Lab lab = labFromRgb(color);
    for (int index = 0; index < int(m_entries.size()); ++index) {
        const double distance = cie76(lab, m_entries[index].lab);
        if (count == most && distance >= candidates[most - 1].distance)
            continue;
        int place = count < most ? count++ : most - 1;
        for (; place > 0 && candidates[place - 1].distance > distance; --place)
            candidates[place] = candidates[place - 1];
        candidates[place] = {distance, index};
    }

    int nearest = -1;
    double smallest = std::numeric_limits<double>::infinity();
    for (int i = 0; i < count; ++i) {
        const double difference = ciede2000(lab, m_entries[candidates[i].index].lab);
        if (difference < smallest) {
            smallest = difference;
            nearest = candidates[i].index;
        }
    }
    return nearest;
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
