/*
 * Plays fingers and the mouse on a small canvas written as text, one letter for each cell and a
 * space between rows, and compares what comes out. Work in hand shows in the preview, finished
 * work in the picture, and the history tells whether a step was left behind. Positions are counted
 * in cells, so 0.5 is the middle of the first one. A gesture is a press, some moves and a release
 * with the same finger number. What comes between them, such as a wait, a second finger, an undo
 * or another document, decides whether the work is kept.
 */
#include "canvas/support/TestCanvas.h"

#include <QSignalSpy>
#include <QTest>

// In milliseconds. It has to exceed the time for which a lone finger is held back, or the checks
// after the wait would come too early.
static constexpr int longerThanTheDelay = 200;

TEST(CanvasInput, AFingerDrawsOnlyWhenItStaysAlone)
{
    TestCanvas canvas("......");
    canvas.input.press(TestCanvas::finger(1, 0.5, 0.5));
    canvas.input.move(TestCanvas::finger(1, 2.5, 0.5));
    // Nothing may show yet, since a second finger could still turn the touch into something else.
    EXPECT_EQ(canvas.preview(), "......");
    QTest::qWait(longerThanTheDelay);
    // The positions held back are not lost: the way from 0.5 to 2.5 covers cells 0, 1 and 2.
    EXPECT_EQ(canvas.preview(), "###...");
    canvas.input.move(TestCanvas::finger(1, 3.5, 0.5));
    canvas.input.release(TestCanvas::finger(1, 3.5, 0.5));
    EXPECT_EQ(canvas.picture(), "####..");
}

TEST(CanvasInput, AShortTouchDrawsAtOnce)
{
    // The first two rows fix how far a finger must go to leave its cell. From 1.9 to 2.3 it
    // crosses into cell 2 but moves only 0.4, so cell 1 alone is drawn; 0.5 further is enough for
    // both.
    const struct {
        const char *tool;
        double from, to;
        std::string after;
    } cases[] = {
        {"pen", 1.9, 2.3, ".#...."}, // hardly moved
        {"pen", 1.9, 2.4, ".##..."},
        {"line", 0.5, 3.5, "####.."},
        {"bucket", 0.5, 3.5, "..r###"},
    };
    for (const auto &[tool, from, to, after] : cases) {
        // The red cell parts the row in two, so the result tells where the bucket was emptied: at
        // 3.5, where the finger was lifted, and not at 0.5.
        TestCanvas canvas(QString(tool) == "bucket" ? "..r..." : "......");
        canvas.tools.change({{"tool", tool}});
        canvas.input.press(TestCanvas::finger(1, from, 0.5));
        // No wait and no move came before, so the release alone has to draw all that was held
        // back.
        canvas.input.release(TestCanvas::finger(1, to, 0.5));
        EXPECT_EQ(canvas.picture(), after) << tool << to;
    }
}

TEST(CanvasInput, ASecondFingerTakesBackWhatTheFirstDid)
{
    const struct {
        QJsonObject options;
        // Whether the first finger has been down long enough to begin its work before the second
        // one comes.
        bool isLate;
    } cases[] = {
        {{{"tool", "pen"}}, false},
        {{{"tool", "pen"}}, true},
        {{{"tool", "eraser"}}, true},
        {{{"tool", "bucket"}}, true},
        {{{"tool", "pan"}, {"panMode", "move"}}, false},
    };
    for (const auto &[options, isLate] : cases) {
        SCOPED_TRACE(options["tool"].toString().toStdString());
        TestCanvas canvas("rr.. ....");
        canvas.tools.change(options);
        canvas.input.press(TestCanvas::finger(1, 0.5, 0.5));
        if (isLate)
            QTest::qWait(longerThanTheDelay);
        canvas.input.move(TestCanvas::finger(1, 3.5, 0.5));
        // From here on the gesture belongs to two fingers, and whatever the first has done must
        // go.
        canvas.input.press(TestCanvas::finger(2, 0.5, 1.5));
        // The first finger is still down, but its further way must not start the work anew.
        canvas.input.move(TestCanvas::finger(1, 2.5, 1.5));
        canvas.input.release(TestCanvas::finger(1, 2.5, 1.5));
        // Two fingers are down again, though neither is the first. The gesture lasts until the
        // last one is lifted.
        canvas.input.press(TestCanvas::finger(3, 2.5, 1.5)); // while the second is still down
        canvas.input.release(TestCanvas::finger(3, 2.5, 1.5));
        canvas.input.release(TestCanvas::finger(2, 0.5, 1.5));
        EXPECT_EQ(canvas.picture(), "rr.. ....");
        EXPECT_EQ(canvas.preview(), ".... ....");
        // Work that was taken back leaves no step, or the user would have to undo something he
        // never saw.
        EXPECT_FALSE(canvas.drawing.canUndo());

        // With all fingers lifted, a new one draws as usual. Were one still counted, this touch
        // would pass for a second finger and leave no bead.
        canvas.tools.change({{"tool", "pen"}});
        canvas.input.press(TestCanvas::finger(4, 3.5, 1.5));
        canvas.input.release(TestCanvas::finger(4, 3.5, 1.5));
        EXPECT_EQ(canvas.picture(), "rr.. ...#");
    }
}

TEST(CanvasInput, EveryLiftedFingerIsForgotten)
{
    // A touch with these options takes other ways than a continuous stroke, yet its finger has to
    // be forgotten all the same.
    for (const QJsonObject &options :
         {QJsonObject{{"tool", "select"}}, {{"tool", "text"}}, {{"penMode", "single"}}, {{"tool", "eyedropper"}}}) {
        TestCanvas canvas("......");
        canvas.tools.change(options);
        canvas.input.press(TestCanvas::finger(1, 0.5, 0.5));
        canvas.input.release(TestCanvas::finger(1, 0.5, 0.5));
        canvas.input.press(TestCanvas::finger(2, 0.5, 0.5));
        // The second finger ends by a cancel instead of a release, which must clear it just as
        // well.
        canvas.input.cancelFingers();
        // Both options are set back, since some of the cases changed the tool and one the penMode.
        canvas.tools.change({{"tool", "pen"}, {"penMode", "continuous"}});
        canvas.input.press(TestCanvas::finger(3, 4.5, 0.5));
        canvas.input.release(TestCanvas::finger(3, 4.5, 0.5));
        // Only cell 4 is compared, because the touches before went to cell 0 and may have left
        // something there.
        EXPECT_EQ(canvas.picture().at(4), '#');
    }
}

TEST(CanvasInput, ACanceledGestureNeverWas)
{
    // Two ways to break off a drag of the mouse: it is canceled outright, or another pointer is
    // pressed meanwhile.
    const std::function<void(TestCanvas &)> interruptions[] = {
        [](TestCanvas &canvas) { canvas.input.cancelMouse(); },
        [](TestCanvas &canvas) {
            canvas.input.press({7, false, {0.5, 0.5}});
        },
    };
    for (const char *tool : {"pen", "eraser", "pan", "gradient", "stampShape"}) {
        for (const auto &interrupt : interruptions) {
            TestCanvas canvas("rr..");
            canvas.drawing.setColors({{"A", "#FF0000"}, {"B", "#0000FF"}});
            canvas.tools.change({{"tool", tool}, {"panMode", "move"}});
            canvas.input.press(TestCanvas::mouse(0.5, 0.5));
            canvas.input.move(TestCanvas::mouse(2.5, 0.5));
            interrupt(canvas);
            // The mouse goes on telling its moves after the interruption. Neither these nor the
            // release may bring the gesture back to life.
            canvas.input.move(TestCanvas::mouse(3.5, 0.5));
            canvas.input.release(TestCanvas::mouse(3.5, 0.5));
            EXPECT_EQ(canvas.picture(), "rr..") << tool;
            EXPECT_EQ(canvas.preview(), "....") << tool;
            EXPECT_FALSE(canvas.drawing.canUndo()) << tool;
        }
    }
}

TEST(CanvasInput, AStrokeNeverReachesAnotherDocument)
{
    for (const char *tool : {"pen", "eraser", "pan"}) {
        TestCanvas canvas("rr..");
        canvas.tools.change({{"tool", tool}, {"panMode", "move"}});
        canvas.input.press(TestCanvas::mouse(0.5, 0.5));
        // The document is replaced while the button is down. The move and the release that follow
        // belong to a stroke of the old one, so they must neither change the new picture nor add a
        // step to it.
        canvas.drawing.open({3, 1}, {layerOf("ggg")});
        canvas.input.move(TestCanvas::mouse(2.5, 0.5));
        canvas.input.release(TestCanvas::mouse(2.5, 0.5));
        EXPECT_EQ(canvas.picture(), "ggg") << tool;
        EXPECT_FALSE(canvas.drawing.canUndo()) << tool;
    }
}

TEST(CanvasInput, AnUndoTakesBackTheEraserAtWork)
{
    TestCanvas canvas("rrrr");
    canvas.tools.setTool(DrawingTool::eraser);
    canvas.input.press(TestCanvas::mouse(0.5, 0.5));
    // The eraser changes the picture at once, so an undo in the middle of the stroke has to end
    // its step first. The rest of the drag then does nothing.
    canvas.drawing.undo();
    EXPECT_EQ(canvas.picture(), "rrrr");
    canvas.input.move(TestCanvas::mouse(2.5, 0.5));
    canvas.input.release(TestCanvas::mouse(2.5, 0.5));
    EXPECT_EQ(canvas.picture(), "rrrr");
    canvas.drawing.redo();
    // Only cell 0 had been erased when the undo came. A redo that gave "...r" would show that the
    // later move was still counted.
    EXPECT_EQ(canvas.picture(), ".rrr");
}

TEST(CanvasInput, AnUndoTakesBackTheStrokeInHandAndNotTheOneBefore)
{
    for (const char *tool : {"pen", "line", "stampShape"}) {
        TestCanvas canvas("....");
        // An earlier finished step, which a plain undo would take back in place of the stroke in
        // hand.
        canvas.drag({{0, 0}, {1, 0}});
        const auto before = canvas.picture();
        canvas.tools.change({{"tool", tool}});
        canvas.input.press(TestCanvas::mouse(2.5, 0.5));
        canvas.input.move(TestCanvas::mouse(3.5, 0.5));
        canvas.drawing.undo();
        canvas.input.release(TestCanvas::mouse(3.5, 0.5));
        EXPECT_EQ(canvas.picture(), before) << tool;
    }
}

TEST(CanvasInput, ToolsWithoutWorkOnTheCanvasIgnoreThePress)
{
    for (const char *tool : {"ai", "select", "adjust", "text"}) {
        TestCanvas canvas("....");
        canvas.tools.change({{"tool", tool}});
        // The drag covers the whole row, so a bead in any cell would show.
        canvas.drag({{0, 0}, {3, 0}});
        EXPECT_EQ(canvas.picture(), "....") << tool;
        EXPECT_FALSE(canvas.drawing.canUndo()) << tool;
    }
}

TEST(CanvasInput, MarksTheCellUnderTheMouse)
{
    TestCanvas canvas;
    QSignalSpy changes(&canvas.input, &CanvasInput::previewChanged);
    canvas.tools.change({{"penSize", 4}});
    // Rounds down, also below zero: -0.1 belongs to cell -1, where cutting off the fraction would
    // give 0.
    canvas.input.hover({-0.1, 2.9});
    // Forgets the signals so far, so that only the next hover is counted.
    changes.clear();
    canvas.input.hover({-0.9, 2.1}); // the same cell
    EXPECT_TRUE(changes.isEmpty());
    EXPECT_EQ(canvas.input.preview().hoveredCell, QPoint(-1, 2));
    EXPECT_EQ(canvas.input.preview().brushSize, 4);

    canvas.tools.setTool(DrawingTool::eraser);
    // The mark follows a change of the tool without a new hover, and the penSize of 4 does not
    // hold for the eraser.
    EXPECT_EQ(canvas.input.preview().brushSize, 1);
    EXPECT_EQ(canvas.input.preview().brushColor, 0xFFFF8A65);
    canvas.tools.setTool(DrawingTool::select);
    canvas.input.hover({1, 1});
    // This tool marks no cell, so the one left from before must go as well.
    EXPECT_EQ(canvas.input.preview().hoveredCell, std::nullopt);
    canvas.tools.setTool(DrawingTool::line);
    canvas.input.hover({1, 1});
    EXPECT_TRUE(canvas.input.preview().isOpaque);
    canvas.input.leave();
    EXPECT_EQ(canvas.input.preview().hoveredCell, std::nullopt);
}
