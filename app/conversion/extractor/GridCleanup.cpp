#include "GridCleanup.h"

#include "conversion/extractor/BeadCount.h"

#include <cmath>

namespace {

/// Calls visit(place) for the up to eight cells around a cell, from the top left to the bottom right.
template <class Visit> void visitAround(const IndexGrid &grid, int place, Visit visit)
{
    const int column = place % grid.columns;
    const int row = place / grid.columns;
    for (int y = std::max(row - 1, 0); y <= std::min(row + 1, grid.rows - 1); ++y) {
        for (int x = std::max(column - 1, 0); x <= std::min(column + 1, grid.columns - 1); ++x) {
            if (const int around = y * grid.columns + x; around != place)
                visit(around);
        }
    }
}

} // namespace

void unifyBlocks(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette)
{
    BeadCount around;
    for (int pass = 0; pass < 2; ++pass) {
        const IndexGrid before = grid;
        for (int place = 0; place < grid.count(); ++place) {
            const int bead = before[place];
            if (bead < 0 || cells[place].isProtected())
                continue;
            around.clear();
            int total = 0;
            visitAround(before, place, [&](int beside) {
                if (before[beside] >= 0) {
                    around.add(before[beside]);
                    ++total;
                }
            });
            if (total == 0)
                continue;
            const auto [majority, count] = around.leader();
            if (double(count) / total >= 0.6 && palette.pairDistance(bead, majority) <= 18)
                grid[place] = majority;
        }
    }
}

void cleanupTinyRegions(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette, int level)
{
    std::vector<bool> visited(grid.cells.size());
    for (int first = 0; first < grid.count(); ++first) {
        const int bead = grid[first];
        if (visited[first] || bead < 0)
            continue;
        const std::vector<int> region = grid.takeRegion(first, visited, [&](int place) { return grid[place] == bead; });
        const bool isDetail = std::ranges::any_of(region, [&](int place) { return cells[place].isProtected(); });
        if (int(region.size()) > (isDetail ? 1 : level))
            continue;

        BeadCount around;
        for (const int place : region) {
            grid.visitSides(place, [&](int beside) {
                if (grid[beside] >= 0 && grid[beside] != bead)
                    around.add(grid[beside]);
            });
        }
        if (around.kinds() == 0 || (isDetail && around.kinds() > 1))
            continue;
        const int replacement = around.leader().bead;
        if (palette.pairDistance(bead, replacement) <= (isDetail ? 10 : 20)) {
            for (const int place : region)
                grid[place] = replacement;
        }
    }
}

void reduceToBudget(IndexGrid &grid, const PreparedPalette &palette, int budget, const CellGrid &cells)
{
    const size_t most = size_t(std::max(budget, 4));
    std::vector<int> uses(palette.entries().size());
    std::vector<bool> onDetail(uses.size());
    std::vector<int> used;
    for (int place = 0; place < grid.count(); ++place) {
        const int bead = grid[place];
        if (bead < 0)
            continue;
        if (uses[bead]++ == 0)
            used.push_back(bead);
        if (cells[place].isProtected())
            onDetail[bead] = true;
    }
    if (most >= used.size())
        return;

    std::ranges::sort(
        used, [&](int a, int b) { return uses[a] != uses[b] ? uses[a] > uses[b] : palette[a].code < palette[b].code; });
    std::vector<int> kept;
    const auto keep = [&](size_t limit, auto belongs) {
        for (const int bead : used) {
            if (kept.size() < limit && belongs(bead) && std::ranges::find(kept, bead) == kept.end())
                kept.push_back(bead);
        }
    };
    // Some room is for the strong colours of details, however small they are.
    const auto isStrong = [&](int bead) { return palette[bead].strong; };
    keep(size_t(std::ceil(0.3 * double(most))), [&](int bead) { return isStrong(bead) && onDetail[bead]; });
    keep(most, isStrong);
    keep(most, [](int) { return true; });

    std::vector<int> replacements(uses.size(), -1);
    for (const int bead : used) {
        replacements[bead] =
            *std::ranges::min_element(kept, {}, [&](int candidate) { return palette.pairDistance(bead, candidate); });
    }
    for (int &bead : grid.cells) {
        if (bead >= 0)
            bead = replacements[bead];
    }
}
