/*
 * Tests how the canvas view shows a drawing and how it turns mouse, wheel and touch into strokes,
 * moves and zooms. Canvas loads a small page, finds the drawing and the view in it, and converts
 * between cells and pixels with the origin and cell side that the view reports at that moment.
 * CanvasLook compares single pixels with expected colours, while the other tests mostly check
 * geometry, painted cells or undo steps. A new size takes effect only when the view is next laid
 * out, so a picture is taken or a wait added before positions are worked out from it.
 */
#include "canvas/view/CanvasView.h"
#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolBox.h"
#include "support/TestView.h"

#include <QTest>
#include <QWheelEvent>
#include <gtest/gtest.h>

namespace {

constexpr QRgb red = 0xFFFF0000;
constexpr QRgb blue = 0xFF0000FF;

// The background "#123456" occurs in no drawing, so a pixel of that colour lies outside the
// canvas. Canvas finds the two items by their object names.
const QByteArray page = R"(
    import Tessellane.Canvas

    Rectangle {
        color: "#123456"
        Drawing { id: picture; objectName: "drawing" }
        CanvasView {
            objectName: "canvas"
            anchors.fill: parent
            drawing: picture
            tools: Tools
            display: CanvasDisplay
        }
    })";

// The zIndex also serves as the id, so layers of one drawing need different ones.
EditorLayer layerWith(QPoint cell, QRgb color, int zIndex = 0)
{
    EditorLayer layer;
    layer.id = QString::number(zIndex);
    layer.zIndex = zIndex;
    layer.pixels.set(cell.x(), cell.y(), color);
    return layer;
}

/// A canvas of 10 × 10 cells, each 36 pixels wide, with a grey background and no lines.
class Canvas {
public:
    Canvas()
    {
        display.change(
            {{"showGrid", false}, {"checkerboardBackground", false}, {"backgroundColor", qint64(0xFF808080)}});
        // The colour 0 leaves the layer without a painted cell, so painted() starts at 0.
        drawing.open({10, 10}, {layerWith({0, 0}, 0)});
        view.picture(); // now it is fitted to the window
    }

    // Whole numbers lie on the edges between cells and halves in their middles. After the first
    // fit the origin is (20, 20), so (1.5, 0.5) gives (20 + 54, 20 + 18) = (74, 38).
    QPoint at(QPointF cell) const { return (canvas.origin() + cell * canvas.cellSide()).toPoint(); }
    QPointF cellAt(QPointF position) const { return (position - canvas.origin()) / canvas.cellSide(); }

    qsizetype painted() const { return drawing.activeLayer()->pixels.count(); }

    // The device is made once and shared by all sequences. A sequence sends its event when it is
    // destroyed, so each statement that begins with touch() delivers one event with all the
    // fingers named in it.
    QTest::QTouchEventSequence touch()
    {
        static QPointingDevice *screen = QTest::createTouchDevice();
        return QTest::touchEvent(canvas.window(), screen);
    }

    // The event is sent directly and not queued, so the new cell side can be read right after the
    // call. A delta of 120 is one notch of a usual wheel.
    void turnWheel(QPointF position, int delta)
    {
        QWheelEvent event(position, position, {}, {0, delta}, {}, {}, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(canvas.window(), &event);
    }

    // Has to come first, because the references below are looked up in its page.
    TestView view{page, {400, 400}};
    Drawing &drawing = *view.root()->findChild<Drawing *>("drawing");
    CanvasView &canvas = *qobject_cast<CanvasView *>(view.find("canvas"));
    ToolBox &tools = view.shared<ToolBox>();
    CanvasDisplay &display = view.shared<CanvasDisplay>();
};

struct Look {
    const char *what;
    std::function<void(Canvas &)> arrange;
    struct Spot {
        // Counted in cells and not in pixels, so that a spot stays right whatever fit arrange()
        // leads to.
        QPointF cell;
        const char *color;
    };
    std::vector<Spot> spots;
};

// GoogleTest finds this by the namespace of Look and names a failing case with its sentence
// instead of its bytes.
void PrintTo(const Look &look, std::ostream *stream) { *stream << look.what; }

class CanvasLook : public testing::TestWithParam<Look> { };

const Look looks[] = {
    {"higher layers over lower ones, and hidden ones not at all",
     [](Canvas &on) {
         // The layers are handed over with the highest zIndex first, so painting them in the order
         // of the list would put red on top. Blue at half opacity over red gives "#80007F".
         EditorLayer glass = layerWith({1, 1}, blue, 2);
         glass.opacity = 0.5;
         EditorLayer hidden = layerWith({1, 1}, 0xFF00FF00, 3);
         hidden.isVisible = false;
         on.drawing.open(on.drawing.size(), {hidden, glass, layerWith({1, 1}, red, 1)});
     },
     {{{1.5, 1.5}, "#80007F"}, {{2.5, 1.5}, "#808080"}}},
    {"a moved layer, as far as it lies on the canvas",
     [](Canvas &on) {
         // The offset takes the red cell from column 0 to -1, where only the page may show, and
         // the blue one from 3 to 2.
         EditorLayer layer = layerWith({0, 0}, red);
         layer.pixels.set(3, 0, blue);
         layer.offsetX = -1;
         on.drawing.open(on.drawing.size(), {layer});
     },
     {{{-0.2, 0.5}, "#123456"}, {{0.5, 0.5}, "#808080"}, {{2.5, 0.5}, "#0000FF"}}},
    {"a checkerboard",
     [](Canvas &on) {
         // The first colour belongs to cells whose column and row add up to an even number, such
         // as 0 + 0 and 9 + 9; the sum 1 + 0 gets the other.
         on.display.change({{"checkerboardBackground", true}, {"checkerColorA", qint64(0xFF111111)}});
     },
     {{{0.5, 0.5}, "#111111"}, {{1.5, 0.5}, "#FFFFFF"}, {{9.5, 9.5}, "#111111"}}},
    {"the grid with its sections, which begin after the edge",
     [](Canvas &on) {
         // An interval of 4 puts section lines at 4 and 8. The edge at 0 is a multiple as well,
         // but keeps the colour of the plain grid.
         on.display.change({{"showGrid", true},
                            {"gridColor", qint64(0xFF0000FF)},
                            {"showSectionGrid", true},
                            {"sectionMinorInterval", 4},
                            {"sectionMinorColor", qint64(0xFFFF0000)},
                            {"sectionMajorInterval", 0}});
     },
     {{{0, 0.5}, "#0000FF"},
      {{1, 0.5}, "#0000FF"},
      {{4, 0.5}, "#FF0000"},
      {{0.5, 8}, "#FF0000"},
      {{1.5, 0.5}, "#808080"}}},
    {"no sections without a grid",
     [](Canvas &on) {
         on.display.change({{"showSectionGrid", true}});
     },
     {{{5, 0.5}, "#808080"}}},
    {"lines through the middle, also of a cell",
     [](Canvas &on) {
         // With 9 cells the middle is 4.5, inside a cell, so the edge at 4 keeps the background.
         on.display.change({{"showCenterLines", true}});
         on.drawing.open({9, 9}, {});
     },
     {{{4.5, 1.5}, "#E64C80"}, {{1.5, 4.5}, "#E64C80"}, {{4, 1.5}, "#808080"}}},
    {"the axis of a mirror in dashes, with arrows that point to it",
     [](Canvas &on) {
         // A horizontal mirror has an upright axis, here at 5: (5, 1) meets a dash and (5, 2.7) a
         // gap. The arrows lie at equal distances from the two sides, at 0.6 and 9.4.
         on.tools.change({{"symmetryMode", "horizontal"}});
     },
     {{{5, 1}, "#19BFE6"}, {{5, 2.7}, "#808080"}, {{0.6, 5}, "#11C4EE"}, {{9.4, 5}, "#11C4EE"}, {{0.8, 5}, "#808080"}}},
    {"no arrows where they would leave the canvas",
     [](Canvas &on) {
         on.tools.change({{"symmetryMode", "both"}});
         on.drawing.open({1, 10}, {});
     },
     {{{-0.5, 5}, "#123456"}, {{1.5, 5}, "#123456"}}},
    {"a stroke under way through which the picture shines",
     [](Canvas &on) {
         // The button is not released, so the picture shows the stroke unfinished. The colour fits
         // red at 55 % over the grey: 0.55 × 255 + 0.45 × 128 is about 198 for red, and 0.45 × 128
         // about 58 for the rest.
         on.tools.setColor(Qt::red);
         on.view.press(on.at({2.5, 2.5}));
         on.view.move(on.at({4.5, 2.5}));
     },
     {{{3.5, 2.5}, "#C53939"}, {{3.5, 3.5}, "#808080"}}},
    {"a line under way as it will be",
     [](Canvas &on) {
         on.tools.setColor(Qt::red);
         on.tools.change({{"tool", "line"}});
         on.view.press(on.at({2.5, 2.5}));
         on.view.move(on.at({4.5, 2.5}));
     },
     {{{3.5, 2.5}, "#FF0000"}}},
};

} // namespace

TEST_P(CanvasLook, ShowsInTheWindow)
{
    Canvas on;
    GetParam().arrange(on);
    TestView::wait(20);
    const QImage picture = on.view.picture();
    for (const auto &[cell, color] : GetParam().spots) {
        // The position is worked out only now, so it follows the fit to the drawing that arrange()
        // may have opened.
        const QColor shown = picture.pixelColor(on.at(cell));
        const QColor wanted(color);
        // The largest difference of the three channels counts; 2 leaves room for rounding when
        // colours are blended.
        const int difference = std::max({std::abs(shown.red() - wanted.red()), std::abs(shown.green() - wanted.green()),
                                         std::abs(shown.blue() - wanted.blue())});
        EXPECT_LE(difference, 2) << shown.name().toStdString() << " instead of " << color << " at " << cell.x() << ", "
                                 << cell.y();
    }
}

INSTANTIATE_TEST_SUITE_P(CanvasView, CanvasLook, testing::ValuesIn(looks));

TEST(CanvasView, FitsTheWholeCanvasIntoWhatIsFree)
{
    // The insets leave 300 × 300 pixels free, and the canvas takes 270, nine tenths of that, in
    // the middle: left 100 + 15, top 20 + 15. The 30 × 10 canvas is limited by its width to 9
    // pixels a cell, so it is 90 high and begins at 20 + (300 - 90) / 2 = 125.
    const struct {
        QSize canvas;
        QRectF place;
    } cases[] = {
        {{10, 10}, {115, 35, 270, 270}},
        {{512, 512}, {115, 35, 270, 270}},
        {{30, 10}, {115, 125, 270, 90}},
    };
    Canvas on;
    on.canvas.setProperty("leftInset", 100);
    on.canvas.setProperty("topInset", 20);
    on.canvas.setProperty("bottomInset", 80);
    for (const auto &[size, place] : cases) {
        on.drawing.open(size, {});
        on.view.picture();
        const QRectF shown(on.canvas.origin(), QSizeF(size) * on.canvas.cellSide());
        EXPECT_NEAR(shown.left(), place.left(), 0.01);
        EXPECT_NEAR(shown.top(), place.top(), 0.01);
        EXPECT_NEAR(shown.width(), place.width(), 0.01);
        EXPECT_NEAR(shown.height(), place.height(), 0.01);
    }
}

TEST(CanvasView, KeepsTheMiddleThatTheUserChoseUntilItIsFittedAgain)
{
    // The middle is that of the free part of the window, where the cell that was at (200, 200) has
    // to be afterwards. With an inset of 100 in a width of 400 it is 100 + 300 / 2 = 250; in a
    // width of 300 it is 200.
    const struct {
        const char *what;
        std::function<void(Canvas &)> happen;
        std::optional<QPointF> middle; // none once it is fitted
    } cases[] = {
        {"a panel opens", [](Canvas &on) { on.canvas.setProperty("leftInset", 100); }, QPointF(250, 200)},
        {"the window shrinks", [](Canvas &on) { on.canvas.window()->resize(150, 300); }, QPointF(75, 150)},
        {"both",
         [](Canvas &on) {
             on.canvas.window()->resize(300, 400);
             on.canvas.setProperty("leftInset", 100);
         },
         QPointF(200, 200)},
        {"another size",
         [](Canvas &on) {
             on.drawing.open({20, 10}, {});
         },
         {}},
        {"the button for it", [](Canvas &on) { on.canvas.fitToView(); }, {}},
    };
    for (const auto &[what, happen, middle] : cases) {
        Canvas on;
        // Zooming by hand is what makes the view the choice of the user; until then it would
        // simply be fitted again.
        on.turnWheel({100, 100}, 240);
        const QPointF cell = on.cellAt({200, 200});
        const double side = on.canvas.cellSide();
        happen(on);
        TestView::wait(50);
        // Compared exactly on purpose: unless the view is fitted again, the zoom must not change
        // at all.
        EXPECT_EQ(on.canvas.cellSide() == side, middle.has_value()) << what;
        if (middle)
            EXPECT_LT(QLineF(on.cellAt(*middle), cell).length(), 0.01) << what;
    }
}

TEST(CanvasView, PictureHasNoGapsAtAnyZoom)
{
    Canvas on;
    EditorLayer layer = layerWith({0, 0}, red);
    constexpr int side = 300;
    for (int i = 0; i < side * side; ++i)
        layer.pixels.set(i % side, i / side, red);
    on.drawing.open({side, side}, {layer});
    on.tools.change({{"tool", "pan"}}); // marks no cell
    for (int i = 0; i < 15; ++i) {
        // Ten steps go in, the eleventh goes far out, and the last four come in again from there,
        // so that many cell sides are tried.
        on.turnWheel(on.at({250, 259}), i == 10 ? -2000 : 100); // near the edges of a sheet
        TestView::wait(20);
        const QImage picture = on.view.picture();
        const QRectF shown(on.at({0, 0}), on.at({side, side}));
        // Leaves out the outermost pixels, which the drawing may cover only in part, and whatever
        // lies outside the window.
        const QRect inside = shown.toAlignedRect().adjusted(1, 1, -2, -2) & picture.rect();
        int gaps = 0;
        for (int y = inside.top(); y <= inside.bottom(); ++y) {
            for (int x = inside.left(); x <= inside.right(); ++x)
                gaps += picture.pixel(x, y) != red;
        }
        EXPECT_EQ(gaps, 0) << on.canvas.cellSide();
    }
}

TEST(CanvasView, WheelZoomsAroundThePointer)
{
    Canvas on;
    const QPointF pointer(90, 250);
    const QPointF cell = on.cellAt(pointer);
    // The cell under the pointer is compared with the one before the first step, so small shifts
    // may not add up. The last step is larger than the three before it together.
    for (const int delta : {120, 1200, 12000, -24000}) {
        const double before = on.canvas.cellSide();
        on.turnWheel(pointer, delta);
        EXPECT_EQ(on.canvas.cellSide() > before, delta > 0);
        EXPECT_LT(QLineF(on.cellAt(pointer), cell).length(), 0.001) << delta;
    }
}

TEST(CanvasView, ZoomsNoFurtherOutThanTheCanvasCanBeSeen)
{
    Canvas on;
    // The canvas of 50 cells may shrink to about 50 pixels. The one of 2000 has to fit into the
    // window of 400, which takes cells of at most 0.2 pixels.
    for (const auto &[side, largest] : {std::pair(50, 51), std::pair(2000, 400)}) {
        on.drawing.open({side, side}, {});
        TestView::wait(20);
        on.turnWheel({200, 200}, -12000);
        const double seen = side * on.canvas.cellSide();
        EXPECT_GE(seen, 49) << side;
        EXPECT_LE(seen, largest) << side;
    }
}

TEST(CanvasView, LoupeShowsThePickedCellInOneSizeAtAnyZoom)
{
    for (const int delta : {0, 1000}) {
        Canvas on;
        on.drawing.open({40, 40}, {layerWith({20, 20}, red)});
        on.view.picture();
        on.turnWheel(on.at({20.5, 20.5}), delta);
        on.tools.change({{"tool", "eyedropper"}});
        on.view.press(on.at({20.5, 20.5}));
        TestView::wait(20);
        const QImage picture = on.view.picture();
        // The loupe stands 78 pixels above the pressed point, and its dark rim is met 62 pixels
        // further up. Both are pixels of the window and hold for either zoom.
        const QPoint middle = on.at({20.5, 20.5}) - QPoint(0, 78);
        EXPECT_EQ(picture.pixelColor(middle), QColor(red)) << delta;
        EXPECT_LT(picture.pixelColor(middle - QPoint(0, 62)).lightness(), 60) << delta;
        EXPECT_EQ(on.tools.color(), QColor(red));
    }
}

TEST(CanvasView, DragsMoveTheViewAndDrawNothing)
{
    const struct {
        const char *tool;
        Qt::MouseButton button;
    } cases[] = {{"pan", Qt::LeftButton}, {"pen", Qt::MiddleButton}};
    for (const auto &[tool, button] : cases) {
        Canvas on;
        on.tools.change({{"tool", tool}});
        const QPointF before = on.canvas.origin();
        QTest::mousePress(on.canvas.window(), button, {}, {100, 100});
        on.view.move({130, 90});
        QTest::mouseRelease(on.canvas.window(), button, {}, {130, 90});
        // The button is up by now, so this move must not add to the shift of (130 - 100, 90 -
        // 100).
        on.view.move({200, 200});
        EXPECT_EQ(on.canvas.origin(), before + QPointF(30, -10)) << tool;
        EXPECT_FALSE(on.drawing.canUndo()) << tool;
    }
}

TEST(CanvasView, AStrokeEndsWithTheButtonThatBeganIt)
{
    for (const bool otherStays : {false, true}) {
        Canvas on;
        QQuickWindow *window = on.canvas.window();
        QTest::mousePress(window, Qt::LeftButton, {}, on.at({1.5, 1.5}));
        QTest::mousePress(window, Qt::MiddleButton, {}, on.at({1.5, 1.5}));
        if (!otherStays)
            QTest::mouseRelease(window, Qt::MiddleButton, {}, on.at({1.5, 1.5}));
        on.view.move(on.at({4.5, 1.5}));
        QTest::mouseRelease(window, Qt::LeftButton, {}, on.at({4.5, 1.5}));
        on.view.move(on.at({4.5, 6.5}));
        if (otherStays)
            QTest::mouseRelease(window, Qt::MiddleButton, {}, on.at({4.5, 6.5}));
        // The stroke covers columns 1 to 4 of one row. The move to row 6 comes after the left
        // button is released and must add nothing, even while the middle one is still held.
        EXPECT_EQ(on.painted(), 4) << otherStays;
    }
}

TEST(CanvasView, TheViewFollowsTheFingers)
{
    // The system may hand over several moves as one.
    for (const int moves : {1, 5}) {
        Canvas on;
        const double before = on.canvas.cellSide();
        const QPointF middle = on.cellAt({200, 200});
        // The fingers go from 100 to 200 pixels apart, so the cell side doubles, and the point
        // midway between them keeps its cell.
        on.touch().press(0, {150, 200}).press(1, {250, 200});
        for (int i = 1; i <= moves; ++i)
            on.touch().move(0, {150 - 50 * i / moves, 200}).move(1, {250 + 50 * i / moves, 200});
        on.touch().release(0, {100, 200}).release(1, {300, 200});
        EXPECT_NEAR(on.canvas.cellSide(), 2 * before, 0.001) << moves;
        EXPECT_LT(QLineF(on.cellAt({200, 200}), middle).length(), 0.001) << moves;
        EXPECT_FALSE(on.drawing.canUndo());

        // With this tool a single finger moves the view, here by 50 pixels to the right.
        on.tools.change({{"tool", "pan"}});
        const QPointF origin = on.canvas.origin();
        on.touch().press(2, {100, 200});
        for (int i = 1; i <= moves; ++i)
            on.touch().move(2, {100 + 50 * i / moves, 200});
        on.touch().release(2, {150, 200});
        EXPECT_LT(QLineF(on.canvas.origin(), origin + QPointF(50, 0)).length(), 0.001) << moves;
    }
}

TEST(CanvasView, AFingerDrawsAgainAfterItWasTakenAway)
{
    for (const char *property : {"enabled", "visible"}) {
        Canvas on;
        on.touch().press(0, on.at({1.5, 1.5}));
        TestView::wait(200); // the stroke has begun
        // Taking the view away under the finger drops the stroke, so the release after it paints
        // nothing.
        on.canvas.setProperty(property, false);
        on.touch().release(0, on.at({1.5, 1.5}));
        EXPECT_EQ(on.painted(), 0) << property;
        on.canvas.setProperty(property, true);
        // If the first finger still counted as down, this one would be the second of a pair and
        // would not draw.
        on.touch().press(1, on.at({5.5, 1.5}));
        on.touch().release(1, on.at({5.5, 1.5}));
        EXPECT_EQ(on.painted(), 1) << property;
    }
}

TEST(CanvasView, TellsTheCellUnderTheFinger)
{
    Canvas on;
    on.touch().press(0, on.at({1.5, 1.5}));
    on.view.move(on.at({5.5, 5.5})); // a mouse that rests there says so again and again
    EXPECT_EQ(on.canvas.hoveredCell(), QPoint(1, 1));
    on.touch().move(0, on.at({3.5, 1.5}));
    // Waited for, since a move of a finger may be handed over later than it is sent.
    EXPECT_TRUE(TestView::waitUntil([&] { return on.canvas.hoveredCell() == QPoint(3, 1); }));
    on.touch().release(0, on.at({3.5, 1.5}));
    EXPECT_FALSE(on.canvas.hoveredCell().isValid());
}

TEST(CanvasView, ShowsAndChangesTheDrawingThatItWasGivenLast)
{
    Canvas on;
    Drawing other;
    other.open({5, 5}, {layerWith({0, 0}, red)});
    on.canvas.setProperty("drawing", QVariant::fromValue(&other));
    // Fits the view to the 5 × 5 cells, so that the presses below are aimed with the new cell
    // side.
    on.view.picture();
    on.view.press(on.at({3.5, 3.5}));
    on.view.release(on.at({3.5, 3.5}));
    TestView::wait(20);
    const QImage picture = on.view.picture();
    EXPECT_EQ(picture.pixelColor(on.at({0.5, 0.5})), QColor(red));
    EXPECT_EQ(other.layers().first().pixels.at(3, 3).look(), 0xFF000000);
    EXPECT_EQ(on.painted(), 0);
    // The other drawing is destroyed before the canvas, as it was declared later, so the view gets
    // its own drawing back first.
    on.canvas.setProperty("drawing", QVariant::fromValue(&on.drawing));
}
