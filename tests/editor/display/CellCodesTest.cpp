/*
 * Checks the colour codes in cells by looking at the pixels of the picture. A cell is painted, and
 * inkIn() then counts what differs from the cell's own colour: no such pixel means no code. The
 * counts are compared with each other before and after a change of zoom or palette, so they don't
 * depend on the exact shapes of the letters.
 */
#include "canvas/tools/ToolBox.h"
#include "editor/support/TestEditor.h"

#include <QTest>
#include <QWheelEvent>
#include <gtest/gtest.h>

namespace {

/// A canvas with codes in its cells, and no lines that could be taken for letters.
class CodedCanvas : public TestEditor {
public:
    CodedCanvas()
        : TestEditor({1000, 700})
    {
        // Grid lines and the checkerboard would count as ink, so both go before anything is drawn.
        shared<CanvasDisplay>().change(
            {{"showGrid", false}, {"showColorCodes", true}, {"checkerboardBackground", false}});
        openNew(
            {8, 8},
            {{"R1", "#FF0000"}, {"K22", "#000000"}, {"W3", "#FFFFFF"}, {"Hydrangea macrophylla hortensis", "#00FF00"}});
    }

    void paint(QPoint cell, const QColor &color)
    {
        shared<ToolBox>().setColor(color);
        draw(cell, cell);
        shared<ToolBox>().change({{"tool", "pan"}}); // marks no cell
        QTest::qWait(50);
    }

    void zoom(int delta)
    {
        const QPointF middle = placeOf({4, 4});
        // Qt counts the wheel in eighths of a degree, and 120 is one notch of a usual mouse. The
        // pointer is over the middle of the canvas.
        QWheelEvent event(middle, middle, {}, {0, delta}, {}, {}, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&window(), &event);
        QTest::qWait(50);
    }

    /// How many pixels in a cell have another colour than its corner, and the one among them that differs most.
    std::pair<int, QRgb> inkIn(QPoint cell) const
    {
        // Half a cell less 2 pixels keeps the cut-out clear of the neighbours. A cell 40 pixels
        // wide gives 18 to either side.
        const QPoint half = (placeOf(cell + QPoint(1, 1)) - placeOf(cell)) / 2 - QPoint(2, 2);
        const QImage shown = picture().copy(QRect(placeOf(cell) - half, placeOf(cell) + half));
        // Takes the corner for the cell's own colour, which needs a code that doesn't reach that
        // far.
        const QRgb ground = shown.pixel(0, 0);
        std::pair<int, QRgb> ink{0, ground};
        for (int y = 0; y < shown.height(); ++y) {
            for (int x = 0; x < shown.width(); ++x) {
                const QRgb pixel = shown.pixel(x, y);
                ink.first += pixel != ground;
                if (std::abs(qGreen(pixel) - qGreen(ground)) > std::abs(qGreen(ink.second) - qGreen(ground)))
                    ink.second = pixel;
            }
        }
        return ink;
    }
};

} // namespace

TEST(CellCodes, StandInCellsWhereTheyFitInInkThatCanBeRead)
{
    const struct {
        const char *color;
        QRgb ink; // 0 for none
    } cases[] = {
        {"#FF0000", 0xFF000000}, {"#000000", 0xFFFFFFFF}, {"#FFFFFF", 0xFF000000}, {"#00FF00", 0}, // a long one
        {"#123456", 0}, // none
    };
    CodedCanvas canvas;
    for (const auto &[color, ink] : cases) {
        // paint() leaves the pan tool chosen, so the pen has to be taken up again in each round.
        canvas.shared<ToolBox>().change({{"tool", "pen"}});
        canvas.paint({2, 2}, QColor(color));
        const auto [pixels, strongest] = canvas.inkIn({2, 2});
        EXPECT_EQ(pixels > 0, ink != 0) << color;
        if (ink)
            EXPECT_NEAR(qGreen(strongest), qGreen(ink), 8) << color;
    }
}

TEST(CellCodes, FollowThePictureAndTheZoom)
{
    CodedCanvas canvas;
    canvas.paint({2, 2}, Qt::red);
    const int before = canvas.inkIn({2, 2}).first;
    canvas.zoom(120);
    EXPECT_GT(canvas.inkIn({2, 2}).first, before);
    canvas.zoom(-120);
    // Exactly the same count, not just a smaller one: the zoom must return to where it was.
    EXPECT_EQ(canvas.inkIn({2, 2}).first, before);
    canvas.zoom(-1500);
    EXPECT_EQ(canvas.inkIn({2, 2}).first, 0); // too small to read
    canvas.zoom(1500);
    EXPECT_EQ(canvas.inkIn({2, 2}).first, before);

    // The cell stays as it is and only the palette changes, so the new code must come from there.
    // An 8 has more ink than a 1.
    canvas.drawing().setColors({{"R8", "#FF0000"}});
    QTest::qWait(50);
    EXPECT_GT(canvas.inkIn({2, 2}).first, before);
    canvas.drawing().undo();
    QTest::qWait(50);
    // A new palette is no step of its own to undo here: what goes is the painted cell, and its
    // code with it.
    EXPECT_EQ(canvas.inkIn({2, 2}).first, 0);
}
