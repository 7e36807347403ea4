/*
 * Changes copies of a colour list, in which entries are found by their code; the caller has to
 * store the result, and can then carry old places over by comparing the lists before and after.
 */
#include "PaletteEdits.h"

QList<PixelColor> withColor(QList<PixelColor> colors, const PixelColor &added)
{
    if (colors.size() < PatternDocument::mostColors && !std::ranges::count(colors, added.code, &PixelColor::code))
        colors += added;
    return colors;
}

QList<PixelColor> withColorBefore(QList<PixelColor> colors, const QString &moved, const QString &target)
{
    const auto from = std::ranges::find(colors, moved, &PixelColor::code);
    if (from == colors.end() || moved == target)
        return colors;
    const PixelColor entry = *from;
    // Erasing shifts what follows, so the entry is copied before and the target is looked up
    // after: moving A before C turns A B C into B A C.
    colors.erase(from);
    colors.insert(std::ranges::find(colors, target, &PixelColor::code), entry);
    return colors;
}

QList<PixelColor> withColorsFirst(QList<PixelColor> colors, const QSet<QString> &codes)
{
    std::stable_partition(colors.begin(), colors.end(),
                          [&](const PixelColor &entry) { return codes.contains(entry.code); });
    return colors;
}

QList<int> placesAfter(QList<int> places, const QList<PixelColor> &before, const QList<PixelColor> &after)
{
    for (int &place : places) {
        // An entry that the new list lacks gives -1.
        if (place >= 0 && place < before.size())
            place = int(after.indexOf(before[place]));
    }
    return places;
}
