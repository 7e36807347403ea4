#include "Paper.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/EvenColor.h"
#include "core/tasks/ParallelFor.h"

#include <QVector3D>

namespace {

QVector3D vectorOf(QRgb color) { return QVector3D(float(qRed(color)), float(qGreen(color)), float(qBlue(color))); }
QRgb colorOf(const QVector3D &vector)
{
    const auto channel = [](float value) { return std::clamp(int(std::lround(value)), 0, 255); };
    return qRgb(channel(vector.x()), channel(vector.y()), channel(vector.z()));
}

/// The pale area around a drawing, whose colour changes only as slowly as light does. The brightest cells come first.
std::vector<int> findPaper(const CellGrid &grid)
{
    // The fewer the beads, the more the light changes from one to the next.
    const double mostStep = 2 + 30.0 / std::max(grid.columns, grid.rows);
    const auto isPale = [&](int place) {
        const ExtractCell &cell = grid[place];
        return !cell.empty && !cell.line && cell.look.lightness > 50 && chromaOf(cell.look) < 20;
    };
    // It goes on behind a line.
    const auto visitLike = [&](int place, auto visit) {
        for (int direction = 0; direction < 8; direction += 2) {
            int distance = 0;
            grid.walk(place, direction, 3, [&](int other) {
                ++distance;
                if (grid[other].line)
                    return true;
                if (cie76(grid[place].look, grid[other].look) < mostStep * distance)
                    visit(other);
                return false;
            });
        }
    };
    const auto isAtEdge = [&](int place) {
        const int x = place % grid.columns;
        return x == 0 || x == grid.columns - 1 || place < grid.columns || place >= grid.count() - grid.columns;
    };
    std::vector<bool> visited(grid.cells.size());
    for (int first = 0; first < grid.count(); ++first) {
        if (visited[first] || !isPale(first))
            continue;
        std::vector<int> area = grid.takeRegion(first, visited, isPale, visitLike);
        if (3 * int(area.size()) > grid.count() && std::ranges::count_if(area, isAtEdge) > grid.columns + grid.rows) {
            std::ranges::stable_sort(area, std::greater(), [&](int place) { return grid[place].look.lightness; });
            return area;
        }
    }
    return {};
}

/// The colour that the paper has in each cell. Below the drawing it is that from around it, the nearest counting most.
std::vector<QVector3D> lightOn(const CellGrid &grid, const std::vector<bool> &isPaper, const QVector3D &usual)
{
    std::vector<QVector3D> lights(grid.cells.size(), usual);
    parallelFor(grid.rows, [&](int row) {
        for (int place = row * grid.columns, end = place + grid.columns; place < end; ++place) {
            if (isPaper[place])
                continue;
            QVector3D sum;
            float parts = 0;
            for (int direction = 0; direction < 8; ++direction) {
                float distance = 0;
                grid.walk(place, direction, grid.count(), [&](int other) {
                    ++distance;
                    if (isPaper[other]) {
                        sum += vectorOf(grid[other].color) / distance;
                        parts += 1 / distance;
                    }
                    return !isPaper[other];
                });
            }
            if (parts > 0)
                lights[place] = sum / parts;
        }
    });
    return lights;
}

/// How clearly something is drawn on paper. A colour counts more than a grey: if it is pale, it is meant to be.
double contrastOf(const Lab &ink, const Lab &paper)
{
    // A grey pen mixes with the colour of the paper.
    const double square = paper.a * paper.a + paper.b * paper.b;
    const double part = square > 0 ? std::clamp((ink.a * paper.a + ink.b * paper.b) / square, 0.0, 1.0) : 0;
    return std::abs(ink.lightness - paper.lightness) + 3 * std::hypot(ink.a - part * paper.a, ink.b - part * paper.b);
}

/// Takes the light away that falls on the drawing.
void evenLight(CellGrid &grid, const std::vector<bool> &isPaper, const QVector3D &paper)
{
    const std::vector<QVector3D> lights = lightOn(grid, isPaper, paper);
    for (int place = 0; place < grid.count(); ++place)
        grid[place].color =
            isPaper[place] ? colorOf(paper) : colorOf(vectorOf(grid[place].color) * paper / lights[place]);
}

/// In many beads, a faint pen would look like the paper.
void strengthenPen(CellGrid &grid, const std::vector<bool> &isPaper, const QVector3D &paper)
{
    constexpr double clearPen = 50;
    const Lab paperLook = evenColor(colorOf(paper));
    std::vector<double> contrasts;
    for (int place = 0; place < grid.count(); ++place) {
        if (!isPaper[place] && !grid[place].empty)
            contrasts.push_back(contrastOf(evenColor(grid[place].color), paperLook));
    }
    if (contrasts.empty())
        return;
    const auto strong = contrasts.begin() + qsizetype(contrasts.size() * 9 / 10);
    std::ranges::nth_element(contrasts, strong);
    const float strength = float(std::clamp(clearPen / *strong, 1.0, 3.0));
    for (int place = 0; place < grid.count(); ++place) {
        if (!isPaper[place])
            grid[place].color = colorOf(paper + strength * (vectorOf(grid[place].color) - paper));
    }
}

} // namespace

void evenPaper(CellGrid &grid)
{
    const std::vector<int> places = findPaper(grid);
    if (places.empty())
        return;

    // It has its own colour where it is brightest.
    RgbSum brightest;
    for (size_t i = 0; i < (places.size() + 3) / 4; ++i)
        brightest.add(grid[places[i]].color);
    const QVector3D paper = vectorOf(brightest.mean());
    std::vector<bool> isPaper(grid.cells.size());
    for (const int place : places)
        isPaper[place] = true;

    // Where most of it is equally bright, no light falls on it: what is darker is a drawn shadow.
    const auto lightnessAt = [&](size_t quarter) { return grid[places[quarter * places.size() / 4]].look.lightness; };
    if (lightnessAt(1) - lightnessAt(3) > 1.5)
        evenLight(grid, isPaper, paper);
    strengthenPen(grid, isPaper, paper);
    for (ExtractCell &cell : grid.cells)
        cell.look = evenColor(cell.color);
}
