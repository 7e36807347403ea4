/*
 * Holds the table of ready-made shapes and the functions that draw them. StampShape::rows makes a
 * mask for the box, lets the shape's function mark cells in it and returns them as runs. Each
 * function measures by the full box, while the mask keeps only the wanted cells. Marks only add
 * up, so a shape may be put together from several calls.
 */
#include "StampShape.h"

#include "canvas/tools/shapes/ShapeMask.h"

#include <numbers>

/// A regular polygon that stands on its centre with one corner up. With an inner radius it is a star.
static QPolygonF regularPolygon(const ShapeMask &box, int points, double innerRadius = 0)
{
    // A star has an inner corner after each outer one.
    const int count = innerRadius > 0 ? 2 * points : points;
    QPolygonF corners;
    for (int i = 0; i < count; ++i) {
        // The quarter turn back puts the first corner at the top, as y grows downwards. A star of
        // five points then goes on in steps of 36 degrees.
        const double angle = i * 2 * std::numbers::pi / count - std::numbers::pi / 2;
        const double radius = innerRadius > 0 && i % 2 == 1 ? innerRadius : box.radius;
        corners += {box.centerX + std::cos(angle) * radius, box.centerY + std::sin(angle) * radius};
    }
    return corners;
}

static void drawRectangle(ShapeMask &box)
{
    box.add([](int, int) { return true; });
}

static void drawDisc(ShapeMask &box)
{
    box.add([&](int x, int y) { return box.squaredDistanceFromCenter(x, y) <= box.radius * box.radius; });
}

static void drawFrame(ShapeMask &box)
{
    // A box only one cell wide or high gets no frame at all.
    if (box.width < 2 || box.height < 2)
        return;
    box.add([&](int x, int y) { return x == 0 || y == 0 || x == box.width - 1 || y == box.height - 1; });
}

static void drawRing(ShapeMask &box)
{
    // The ring is one cell thick: a box of 9 has radius 4, so squared distances from 9 to 16
    // belong to it.
    const double inner = (box.radius - 1) * (box.radius - 1);
    box.add([&](int x, int y) {
        const double distance = box.squaredDistanceFromCenter(x, y);
        return inner <= distance && distance <= box.radius * box.radius;
    });
}

// At 0.38 of the outer radius the inner corners lie almost on the straight lines between the outer
// ones, as in a pentagram.
static void drawStar(ShapeMask &box) { box.addPolygon(regularPolygon(box, 5, 0.38 * box.radius)); }

static void drawTriangle(ShapeMask &box)
{
    // Columns are measured at their left, so width - 1 is the last one: 8 in a box of 9.
    box.addPolygon(QPolygonF{{box.centerX, 0}, {box.width - 1, box.height - 1}, {0, box.height - 1}});
}

static void drawDiamond(ShapeMask &box)
{
    box.addPolygon(
        QPolygonF{{box.centerX, 0}, {box.width - 1, box.centerY}, {box.centerX, box.height - 1}, {0, box.centerY}});
}

static void drawPentagon(ShapeMask &box) { box.addPolygon(regularPolygon(box, 5)); }

static void drawHexagon(ShapeMask &box) { box.addPolygon(regularPolygon(box, 6)); }

static void drawArrow(ShapeMask &box)
{
    // In a box of 20 by 20 the head begins at 10 and the shaft lies between 7 and 12. The sizes
    // are doubles, so nothing is cut off by the divisions.
    const double head = box.width - 1 - 0.45 * box.width;
    const double top = box.centerY - box.height / 8;
    const double bottom = box.centerY + box.height / 8;
    box.addPolygon(QPolygonF{{box.width - 1, box.centerY},
                             {head, 0},
                             {head, top},
                             {0, top},
                             {0, bottom},
                             {head, bottom},
                             {head, box.height - 1}});
}

static void drawHeart(ShapeMask &box)
{
    box.add([&](int x, int y) {
        // Maps the box to the plane of the heart curve (u² + v² - 1)³ = u²v³. u runs from -1.2 to
        // 1.2; v falls from 1.2 in the first row to -1.3 in the last, because the curve has its
        // point below while y grows downwards.
        const double u = 2.4 * x / (box.width - 1) - 1.2;
        const double v = 1.2 - 2.5 * y / (box.height - 1);
        const double round = u * u + v * v - 1;
        return round * round * round - u * u * v * v * v <= 0; // never in a box without width or height: not a number
    });
}

static void drawCross(ShapeMask &box)
{
    // Both bars are a fifth of the box: in a box of 10 they lie between 4 and 6. The corners
    // follow the outline, and those at the full width or height are cut to the area by addPolygon.
    const double left = (box.width - box.width / 5) / 2;
    const double right = (box.width + box.width / 5) / 2;
    const double top = (box.height - box.height / 5) / 2;
    const double bottom = (box.height + box.height / 5) / 2;
    box.addPolygon(QPolygonF{{left, 0},
                             {right, 0},
                             {right, top},
                             {box.width, top},
                             {box.width, bottom},
                             {right, bottom},
                             {right, box.height},
                             {left, box.height},
                             {left, bottom},
                             {0, bottom},
                             {0, top},
                             {left, top}});
}

static void drawXMark(ShapeMask &box)
{
    // Half the thickness of a stroke: a box of 14 has strokes 4 thick. The distance to a diagonal
    // is the difference or the sum of both offsets divided by the root of 2, so the strokes keep
    // to 45 degrees even in an oblong box.
    const double reach = std::min(box.width, box.height) / 7;
    box.add([&](int x, int y) {
        const double right = x + 0.5 - box.centerX;
        const double down = y + 0.5 - box.centerY;
        return std::abs(right - down) / std::numbers::sqrt2 <= reach
            || std::abs(right + down) / std::numbers::sqrt2 <= reach;
    });
}

static void drawCrescent(ShapeMask &box)
{
    // A smaller disc moved to the left is cut out. At radius 10 the hole reaches 4.7 to the right
    // of the centre, which leaves 5.3 at the thickest place.
    const double hole = 0.82 * box.radius;
    box.add([&](int x, int y) {
        return box.squaredDistanceFromCenter(x, y) <= box.radius * box.radius
            && ShapeMask::squaredDistance(x, y, box.centerX - 0.35 * box.radius, box.centerY) > hole * hole;
    });
}

static void drawWaterDrop(ShapeMask &box)
{
    // The two shares add up to 1, so the disc ends at height - 1. Its size depends on the height
    // alone, and a narrow box cuts off its sides.
    const double center = 0.65 * (box.height - 1);
    const double radius = 0.35 * (box.height - 1);
    box.add([&](int x, int y) { return ShapeMask::squaredDistance(x, y, box.centerX, center) <= radius * radius; });
    // The tip is a triangle whose base crosses the disc at its centre. At 0.9 of the radius its
    // lower corners stay inside the disc.
    box.addPolygon(
        QPolygonF{{box.centerX, 0}, {box.centerX + 0.9 * radius, center}, {box.centerX - 0.9 * radius, center}});
}

static void drawLightning(ShapeMask &box)
{
    const double width = box.width;
    const double height = box.height;
    // The two triangles share the rows from 0.47 to 0.53 of the height. Each is filled by itself,
    // so their crossings are not paired with each other.
    box.addPolygon(QPolygonF{{0.66 * width, 0}, {0.48 * width, 0.53 * height}, {0.16 * width, 0.53 * height}});
    box.addPolygon(QPolygonF{{0.52 * width, 0.47 * height}, {0.84 * width, 0.47 * height}, {0.34 * width, height - 1}});
}

QList<QRect> StampShape::rows(QSize box, const QRect &wanted) const
{
    ShapeMask mask(box, wanted);
    draw(mask);
    return mask.rows();
}

const QList<StampShape> &stampShapes()
{
    // Built at the first call and kept until the program ends, so references to its shapes stay
    // valid. The first entry is also what stampShape falls back to: another one at the front
    // changes what unknown ids draw.
    static const QList<StampShape> shapes{
        {"rectangle_filled", "editorPatternRectangleFilled", drawRectangle},
        {"circle_filled", "editorPatternCircleFilled", drawDisc},
        {"rectangle_outline", "editorPatternRectangleOutline", drawFrame},
        {"circle_outline", "editorPatternCircleOutline", drawRing},
        {"star", "editorPatternStar", drawStar},
        {"triangle", "editorPatternTriangle", drawTriangle},
        {"diamond", "editorPatternDiamond", drawDiamond},
        {"pentagon", "editorPatternPentagon", drawPentagon},
        {"hexagon", "editorPatternHexagon", drawHexagon},
        {"arrow", "editorPatternArrow", drawArrow},
        {"heart", "editorPatternHeart", drawHeart},
        {"cross", "editorPatternCross", drawCross},
        {"x_mark", "editorPatternXMark", drawXMark},
        {"crescent", "editorPatternCrescent", drawCrescent},
        {"water_drop", "editorPatternWaterDrop", drawWaterDrop},
        {"lightning", "editorPatternLightning", drawLightning},
    };
    return shapes;
}

const StampShape &stampShape(const QString &id)
{
    const auto shape = std::ranges::find(stampShapes(), id, &StampShape::id);
    return shape == stampShapes().end() ? stampShapes().first() : *shape;
}
