#include "BackgroundCells.h"

namespace {

/// Neighbours that differ less belong to the same ground.
constexpr double mostStep = 4;
/// So far the ground may shade from where it touches the border.
constexpr double mostShade = 8;
/// So much a stain on it may differ.
constexpr double mostStain = 16;

/// The cells with which a plain ground touches the border.
std::vector<int> groundAtBorder(const CellGrid &cells)
{
    // It is looked for at the sides and above. Below stands the subject.
    std::vector<int> border;
    for (int y = cells.rows - 1; y > 0; --y)
        border.push_back(y * cells.columns);
    for (int x = 0; x < cells.columns; ++x)
        border.push_back(x);
    for (int y = 1; y < cells.rows; ++y)
        border.push_back((y + 1) * cells.columns - 1);

    // The longest stretch along which the colour changes only slowly. What lies only at a side may be a jacket.
    std::vector<int> longest;
    std::vector<int> stretch;
    const auto isAbove = [&](int place) { return place < cells.columns; };
    for (const int place : border) {
        if (cells[place].empty
            || (!stretch.empty() && cie76(cells[stretch.back()].look, cells[place].look) > mostShade))
            stretch.clear();
        if (!cells[place].empty)
            stretch.push_back(place);
        if (stretch.size() > longest.size() && std::ranges::any_of(stretch, isAbove))
            longest = stretch;
    }
    if (4 * longest.size() < border.size())
        return {};

    // The subject may divide it.
    for (int x = 0; x < cells.columns; ++x)
        border.push_back(cells.count() - cells.columns + x);
    std::erase_if(border, [&](int place) {
        return cells[place].empty || std::ranges::none_of(longest, [&](int ground) {
                   return cie76(cells[place].look, cells[ground].look) < mostStep;
               });
    });
    // A ground goes on behind the subject. What only fills a corner is a part of the picture, as the field of a flag.
    const auto touches = [&](auto isThere) { return std::ranges::count_if(border, isThere); };
    const bool isWide = 2 * touches(isAbove) > cells.columns;
    const bool isAtBothSides = touches([&](int place) { return place % cells.columns == 0; }) > 0
        && touches([&](int place) { return (place + 1) % cells.columns == 0; }) > 0;
    if (!isWide && !isAtBothSides)
        return {};
    return border;
}

/// Cells at the edge of the subject are mixed with the ground. Those that show more of the ground go with it.
void takeFringe(std::vector<bool> &isGround, const CellGrid &cells)
{
    const std::vector<bool> before = isGround;
    for (int place = 0; place < cells.count(); ++place) {
        if (before[place] || cells[place].empty)
            continue;
        cells.visitSides(place, [&](int ground) {
            if (!before[ground])
                return;
            const double toGround = cie76(cells[place].look, cells[ground].look);
            cells.visitSides(place, [&](int subject) {
                if (subject - place == place - ground && !before[subject] && !cells[subject].empty
                    && toGround < std::min(cie76(cells[place].look, cells[subject].look), 30.0))
                    isGround[place] = true;
            });
        });
    }
}

/// What is left of a ground that is not quite plain: pieces that are tiny beside the subject and look much like what
/// surrounds them. Others are stars, or the rays of a sun.
void takeCrumbs(std::vector<bool> &isGround, const CellGrid &cells)
{
    const std::vector<bool> before = isGround;
    const auto isLikeGround = [&](int place) {
        bool isLike = false;
        cells.visitAround(place, [&](int, int ground) {
            isLike = isLike || (before[ground] && cie76(cells[place].look, cells[ground].look) < mostStain);
        });
        return isLike;
    };
    const auto isLeft = [&](int place) { return !isGround[place] && !cells[place].empty; };
    std::vector<std::vector<int>> pieces;
    std::vector<bool> visited(cells.cells.size());
    for (int first = 0; first < cells.count(); ++first) {
        if (!visited[first] && isLeft(first))
            pieces.push_back(cells.takeLooseRegion(first, visited, isLeft));
    }
    size_t largest = 0;
    for (const std::vector<int> &piece : pieces)
        largest = std::max(largest, piece.size());
    for (const std::vector<int> &piece : pieces) {
        if (200 * piece.size() >= largest || !std::ranges::all_of(piece, isLikeGround))
            continue;
        for (const int place : piece)
            isGround[place] = true;
    }
}

} // namespace

std::vector<bool> findBackground(const CellGrid &cells)
{
    std::vector<bool> isGround(cells.cells.size());
    std::vector<std::pair<int, Lab>> reached;
    const auto reach = [&](int place, const Lab &border) {
        isGround[place] = true;
        reached.emplace_back(place, border);
    };
    for (const int place : groundAtBorder(cells))
        reach(place, cells[place].look);
    for (size_t next = 0; next < reached.size(); ++next) {
        const auto [place, border] = reached[next];
        cells.visitSides(place, [&, place = place, border = border](int beside) {
            const Lab &look = cells[beside].look;
            if (!isGround[beside] && !cells[beside].empty && cie76(cells[place].look, look) < mostStep
                && cie76(border, look) < mostShade)
                reach(beside, border);
        });
    }
    if (reached.empty())
        return isGround;
    takeFringe(isGround, cells);
    takeCrumbs(isGround, cells);
    // A picture that is all ground, such as an evening sky, has no subject that could stay.
    for (int place = 0; place < cells.count(); ++place) {
        if (!isGround[place] && !cells[place].empty)
            return isGround;
    }
    return std::vector<bool>(cells.cells.size());
}
