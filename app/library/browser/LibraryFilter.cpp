/*
 * Tests a work against the limits on size, number of colours and colours, and counts which of
 * these are set. Known colours are needed to filter by colour, while a count from the document
 * itself is enough for the limits on number.
 */
#include "LibraryFilter.h"

#include "patterns/colors/HexColor.h"

int LibraryFilter::limitCount() const
{
    return int(minColors || maxColors) + int(!colors.isEmpty()) + int(maxWidth || maxHeight);
}

bool LibraryFilter::fits(const DocumentSummary &document, const DocumentColors &painted) const
{
    // A missing limit is replaced by the work's own value, which never exceeds itself.
    if (document.width > maxWidth.value_or(document.width) || document.height > maxHeight.value_or(document.height))
        return false;
    const bool isKnown = painted.areOf(document);
    const int told = document.cloudColorCount.value_or(0);
    const int count = told > 0 ? told : painted.codeCount;
    if ((minColors || maxColors) && !isKnown && told <= 0)
        return false;
    if (count < minColors.value_or(count) || count > maxColors.value_or(count))
        return false;
    if (colors.isEmpty() || !isKnown)
        return colors.isEmpty();
    const auto isPainted = [&](const QString &color) {
        return painted.colors.contains(parseHexColor(color).value_or(neutralColor));
    };
    return matchesAll ? std::ranges::all_of(colors, isPainted) : std::ranges::any_of(colors, isPainted);
}
