/*
 * Splits the used colours by their number of cells and looks up the frequent colour with the
 * smallest CIEDE2000 distance.
 */
#include "NoiseColors.h"

#include "patterns/colors/NearestLook.h"
#include "patterns/colors/PaletteMatcher.h"

NoiseColors::NoiseColors(const QList<UsedColor> &used, int threshold)
{
    // With a threshold of 3, a colour in 3 cells is noise and one in 4 is frequent; both lists
    // keep the given order.
    for (const UsedColor &color : used)
        (color.count <= threshold ? noise : frequent) += color;
}

std::optional<CellColor> NoiseColors::nearestTo(CellColor color) const
{
    if (frequent.isEmpty())
        return std::nullopt;
    const auto distance = [&](qsizetype place) {
        return colorDistance(color.look(), frequent[place].color.look(), PaletteMatchAlgorithm::ciede2000);
    };
    return frequent[placeOfSmallest(frequent.size(), distance)].color;
}
