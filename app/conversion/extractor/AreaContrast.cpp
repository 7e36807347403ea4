/*
 * Groups the cells into tones by bead and look, lists the borders where large tones meet, and
 * gives one side another bead where the present two are hard to tell apart. Borders are handled
 * from the longest down, and each change is stored in the shared tones, so later borders are
 * judged by the beads chosen before. The grid is rewritten at the end.
 */
#include "AreaContrast.h"

#include <map>
#include <numeric>

namespace {

/// Areas that differ less may look alike.
constexpr double leastContrast = 15;
/// So much worse a bead may show a colour to let its area be seen.
constexpr double mostWorse = 16;

/// All that has one bead and about one colour.
struct Tone {
    int bead;
    Lab look;
    int size = 0;
};

/// Where two tones meet.
struct Border {
    int tones[2];
    int length;
    double contrast;
};

/// Finds the tones, and which one each cell has.
std::vector<Tone> findTones(const IndexGrid &grid, const CellGrid &cells, IndexGrid &toneAt)
{
    constexpr double mostAlike = 8;
    std::vector<Tone> tones;
    std::map<int, std::vector<int>> tonesOf;
    for (int place = 0; place < grid.count(); ++place) {
        if (grid[place] < 0)
            continue;
        std::vector<int> &known = tonesOf[grid[place]];
        // A tone keeps the look of its first cell and not a mean, so it cannot drift along a slow
        // gradient.
        const auto isAlike = [&](int tone) { return cie76(tones[tone].look, cells[place].look) < mostAlike; };
        const auto tone = std::ranges::find_if(known, isAlike);
        if (tone == known.end()) {
            toneAt[place] = int(tones.size());
            known.push_back(toneAt[place]);
            tones.push_back({grid[place], cells[place].look});
        } else {
            toneAt[place] = *tone;
        }
        ++tones[toneAt[place]].size;
    }
    return tones;
}

/// The long borders between large areas that clearly differ, the longest first.
std::vector<Border> findBorders(const IndexGrid &toneAt, const std::vector<Tone> &tones)
{
    std::map<std::pair<int, int>, int> lengths;
    for (int place = 0; place < toneAt.count(); ++place) {
        toneAt.visitSides(place, [&](int beside) {
            // Two touching cells meet twice in this walk. Counting from the lower tone number
            // alone makes it one, and gives each pair a single key.
            if (toneAt[place] >= 0 && toneAt[place] < toneAt[beside])
                ++lengths[{toneAt[place], toneAt[beside]}];
        });
    }
    std::vector<Border> borders;
    for (const auto &[pair, length] : lengths) {
        const Tone &one = tones[pair.first];
        const Tone &other = tones[pair.second];
        const double contrast = cie76(one.look, other.look);
        // In a grid of 80 by 60 cells, both tones need more than 96 cells and the border more than
        // 10 sides.
        const bool isLarge = 50 * std::min(one.size, other.size) > toneAt.count();
        if (isLarge && contrast > leastContrast && 8 * length > std::max(toneAt.columns, toneAt.rows))
            borders.push_back({{pair.first, pair.second}, length, contrast});
    }
    std::ranges::stable_sort(borders, std::greater(), &Border::length);
    return borders;
}

} // namespace

void keepAreasApart(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette, std::vector<int> chosen,
                    int mostBeads)
{
    std::vector<int> all(palette.entries().size());
    std::iota(all.begin(), all.end(), 0);
    IndexGrid toneAt(grid.columns, grid.rows, -1);
    std::vector<Tone> tones = findTones(grid, cells, toneAt);
    const std::vector<Border> borders = findBorders(toneAt, tones);
    const auto isSeen = [&](const Border &border, int one, int other) {
        // A contrast of 16 asks for beads more than 8 apart, one of 40 for more than 10.
        return palette.pairDistance(one, other) > std::min(border.contrast / 2, 10.0);
    };
    // A new bead must not hide the tone at another listed border, so it is tested against the
    // present beads of all its neighbours there.
    const auto isSeenAround = [&](int tone, int bead) {
        return std::ranges::all_of(borders, [&](const Border &border) {
            const auto [one, other] = border.tones;
            return (one != tone && other != tone) || isSeen(border, bead, tones[one == tone ? other : one].bead);
        });
    };
    for (const Border &border : borders) {
        if (isSeen(border, tones[border.tones[0]].bead, tones[border.tones[1]].bead))
            continue;
        Tone *changed = nullptr;
        int replacement = -1;
        // Falls with each better find, so the least harmful change on either side wins. Of equal
        // ones the first stays.
        double least = mostWorse;
        for (const int side : {0, 1}) {
            Tone &tone = tones[border.tones[side]];
            const int beside = tones[border.tones[1 - side]].bead;
            const WantedColor wanted(tone.look);
            // The root brings the loss back to the scale of a distance, in which the limit is
            // given.
            const double present = std::sqrt(palette.lossOf(wanted, tone.bead));
            // Once the limit is reached, just the chosen beads remain to pick from.
            for (const int bead : int(chosen.size()) < mostBeads ? all : chosen) {
                const double worse = std::sqrt(palette.lossOf(wanted, bead)) - present;
                // Stricter than isSeen, as there is no cap of 10: a contrast of 40 asks for more
                // than 20 between the new pair.
                if (worse < least && palette.pairDistance(bead, beside) > border.contrast / 2
                    && isSeenAround(border.tones[side], bead)) {
                    least = worse;
                    changed = &tone;
                    replacement = bead;
                }
            }
        }
        if (!changed)
            continue;
        changed->bead = replacement;
        if (std::ranges::find(chosen, replacement) == chosen.end())
            chosen.push_back(replacement);
    }
    for (int place = 0; place < grid.count(); ++place) {
        // Cells without a tone keep their negative value.
        if (toneAt[place] >= 0)
            grid[place] = tones[toneAt[place]].bead;
    }
}
