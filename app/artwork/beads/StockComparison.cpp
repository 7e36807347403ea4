/*
 * Compares the colours that a work needs with the beads in stock, matching them by normalized
 * code. Both sides are first merged by code, then the colours decide whether the codes mean the
 * same brand at all, and only then does each line get its stock, shortage and status.
 */
#include "StockComparison.h"

#include "patterns/colors/ColorUsage.h"
#include "patterns/colors/HexColor.h"
#include "patterns/colors/Lab.h"

namespace {

struct StockedBeads {
    qint64 quantity = 0;
    std::optional<QRgb> color;
};

} // namespace

static QHash<QString, StockedBeads> beadsByCode(const QList<BeadItem> &stock)
{
    QHash<QString, StockedBeads> beads;
    for (const BeadItem &item : stock) {
        StockedBeads &ofCode = beads[normalizeColorKey(item.code)];
        ofCode.quantity += item.quantity;
        // Quantities of items with the same code add up, but the colour of the last item stands.
        ofCode.color = parseHexColor(item.hex);
    }
    return beads;
}

static QList<ComparedColor> linesOf(const QList<ArtworkColor> &colors)
{
    QList<ComparedColor> lines;
    for (const ArtworkColor &color : colors) {
        if (color.count < 1)
            continue;
        ComparedColor line;
        line.code = normalizeColorKey(color.code);
        line.color = color.color;
        line.required = color.count;
        // Without a real code there is nothing to look up. Such a colour keeps a line of its own
        // and is not merged.
        if (line.code.isEmpty() || isHexColorText(line.code))
            line.status = ComparedStatus::notComparable;
        const auto same = std::ranges::find(lines, line.code, &ComparedColor::code);
        // A code needed 30 times and again 20 times becomes one line with 50, in the colour that
        // came first.
        if (same != lines.end() && line.status != ComparedStatus::notComparable)
            same->required += line.required;
        else
            lines += line;
    }
    return lines;
}

static bool areOfOtherBrand(const QList<ComparedColor> &lines, const QHash<QString, StockedBeads> &beads)
{
    constexpr double plainDifference = 25; // a maker who improves a colour changes it by less
    int alike = 0;
    int different = 0;
    for (const ComparedColor &line : lines) {
        const std::optional<QRgb> needed = parseHexColor(line.color);
        const std::optional<QRgb> stocked = beads.value(line.code).color;
        // Only codes with a readable colour on both sides have a vote.
        if (line.status != ComparedStatus::notComparable && needed && stocked)
            ++(cie76(labFromRgb(*needed), labFromRgb(*stocked)) > plainDifference ? different : alike);
    }
    // A tie keeps the stock: 3 different against 3 alike is still the same brand, 4 against 3 is
    // not.
    return different > alike;
}

QList<ComparedColor> compareWithStock(const QList<ArtworkColor> &colors, const QList<BeadItem> &stock)
{
    QHash<QString, StockedBeads> beads = beadsByCode(stock);
    QList<ComparedColor> lines = linesOf(colors);
    // With the stock emptied, each comparable line ends as notInSystem and lacks all that it
    // requires.
    if (areOfOtherBrand(lines, beads))
        beads.clear();
    for (ComparedColor &line : lines) {
        if (line.status == ComparedStatus::notComparable)
            continue;
        line.stock = beads.value(line.code).quantity;
        // Required 50 with 30 in stock leaves 20 missing; a surplus gives 0, not a negative
        // number. A code that is stocked with quantity 0 is insufficient, not notInSystem.
        line.missing = std::max(line.required - line.stock, qint64(0));
        line.status = !beads.contains(line.code) ? ComparedStatus::notInSystem
            : line.missing > 0                   ? ComparedStatus::insufficient
                                                 : ComparedStatus::enough;
    }
    // Sorts by what is missing, then by what is required, both descending; equal lines keep the
    // order of the work.
    std::ranges::stable_sort(lines, std::greater(),
                             [](const ComparedColor &line) { return std::pair(line.missing, line.required); });
    return lines;
}
