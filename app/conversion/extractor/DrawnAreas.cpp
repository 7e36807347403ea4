#include "DrawnAreas.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/picture/PixelSums.h"

/// What is smaller, in pixels, is grain.
static constexpr int smallestArea = 6;

static bool isAlike(QRgb first, QRgb second)
{
    constexpr int most = 24;
    return std::abs(qRed(first) - qRed(second)) < most && std::abs(qGreen(first) - qGreen(second)) < most
        && std::abs(qBlue(first) - qBlue(second)) < most;
}

DrawnAreas::DrawnAreas(const QImage &picture)
    : m_picture(picture)
    , m_areaAt(picture.width(), picture.height(), -1)
    , m_areas{{0xFFFFFFFF, evenColor(0xFFFFFFFF), 0, {}}}
{
    // A pixel belongs to an area if it looks like those to its right and below. So hairlines and soft edges don't.
    std::vector<bool> visited(m_areaAt.cells.size(), true);
    for (int y = 0; y < picture.height(); ++y) {
        const QRgb *const line = pixelsOf(picture, y);
        const QRgb *const below = pixelsOf(picture, std::min(y + 1, picture.height() - 1));
        for (int x = 0; x < picture.width(); ++x) {
            const int right = std::min(x + 1, picture.width() - 1);
            const int place = y * picture.width() + x;
            if (qAlpha(line[x]) < 128)
                m_areaAt[place] = clear;
            else
                visited[place] =
                    !isAlike(line[x], line[right]) || !isAlike(line[x], below[x]) || !isAlike(line[x], below[right]);
        }
    }
    const QRgb *const colors = pixelsOf(picture, 0); // its lines follow each other without a gap
    const auto visitAlike = [&](int place, auto visit) {
        m_areaAt.visitSides(place, [&](int beside) {
            if (!visited[beside] && isAlike(colors[place], colors[beside]))
                visit(beside);
        });
    };
    const auto belongs = [](int) { return true; };
    for (int first = 0; first < m_areaAt.count(); ++first) {
        if (visited[first])
            continue;
        const std::vector<int> pixels = m_areaAt.takeRegion(first, visited, belongs, visitAlike);
        const int size = int(pixels.size());
        if (size < smallestArea)
            continue;
        RgbSum sum;
        for (const int place : pixels) {
            m_areaAt[place] = int(m_areas.size());
            sum.add(colors[place]);
        }
        m_areas.push_back({sum.mean(), evenColor(sum.mean()), size, first});
    }
}

std::vector<DrawnAreas::Part> DrawnAreas::in(const QRect &part) const
{
    std::vector<std::pair<int, RgbSum>> sums;
    const QRect inside = part & QRect(0, 0, m_areaAt.columns, m_areaAt.rows);
    for (int y = inside.top(); y <= inside.bottom(); ++y) {
        for (int x = inside.left(); x <= inside.right(); ++x) {
            const int area = m_areaAt[y * m_areaAt.columns + x];
            if (area < 0)
                continue;
            auto sum = std::ranges::find(sums, area, &std::pair<int, RgbSum>::first);
            if (sum == sums.end())
                sum = sums.insert(sum, {area, {}});
            sum->second.add(area == clear ? m_areas[clear].color : pixelsOf(m_picture, y)[x]);
        }
    }
    std::vector<Part> parts;
    for (const auto &[area, sum] : sums)
        parts.push_back({area, int(sum.count), sum.mean(), evenColor(sum.mean())});
    std::ranges::stable_sort(parts, std::greater(), &Part::size);
    return parts;
}
