#pragma once

#include "conversion/extractor/CellGrid.h"

#include <QImage>
#include <QRect>

/// The areas of a drawing that have one colour each. A hairline is none.
class DrawnAreas {
public:
    struct Area {
        QRgb color;
        Lab look;
        int size; // in pixels
        /// The topmost pixel.
        int first;
    };
    /// What some place shows of an area. In a sky, its colour is another one than farther up.
    struct Part {
        int area;
        int size;
        QRgb color;
        Lab look;
    };
    /// What is clear looks like white paper.
    static constexpr int clear = 0;

    explicit DrawnAreas(const QImage &picture);

    const std::vector<Area> &all() const { return m_areas; }
    /// The areas that a part of the picture shows, the largest first.
    std::vector<Part> in(const QRect &part) const;

private:
    const QImage m_picture;
    Grid<int> m_areaAt;
    std::vector<Area> m_areas;
};
