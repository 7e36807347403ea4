/*
 * Checks choosing cells, confining drawing to a region, and cutting out, dragging and setting down
 * cells that float above the layers. Apart from the one for like colours, the tests work on a
 * TestCanvas: they drag with a tool or call the drawing's selection directly, then look at the
 * picture, the state of the selection and undo. A helper writes the mask in the same rows as the
 * pictures.
 */
#include "canvas/selection/SimilarCells.h"
#include "canvas/support/TestCanvas.h"

/// Chosen cells are "x".
static std::string chosen(const TestCanvas &canvas)
{
    const CellMask &mask = canvas.drawing.selection().state().mask;
    const QSize size = canvas.drawing.size();
    std::string rows;
    for (int y = 0; y < size.height(); ++y) {
        for (int x = 0; x < size.width(); ++x)
            rows += mask.at(x, y) ? 'x' : '.';
        rows += y + 1 < size.height() ? " " : "";
    }
    return rows;
}

TEST(Selection, ChoosesByClicksAndDrags)
{
    const QJsonObject cells{{"selectMode", "element"}};
    const QJsonObject fewer{{"selectMode", "element"}, {"selectSubtract", true}};
    const QJsonObject color{{"selectMode", "color"}};
    const QJsonObject fewerColors{{"selectMode", "color"}, {"selectSubtract", true}};
    const std::string before = "rr.b .r.r rrbb";
    // The rectangle from {1, 2} to {9, 1} is cut to columns 1 to 3 of rows 1 and 2 and takes just
    // the beads in it, hence ".... .x.x .xxx". By colour, a drag to {3, 2} still counts as a click
    // on its first cell; one that got as far as {4, 0} does not, even though it comes back.
    const struct {
        const char *what;
        QList<std::pair<QJsonObject, QList<QPoint>>> drags;
        std::string chosen;
    } cases[] = {
        {"a cell", {{cells, {{0, 0}}}}, "x... .... ...."},
        {"an empty cell", {{cells, {{2, 0}}}}, ".... .... ...."},
        {"twice the same cell", {{cells, {{0, 0}}}, {cells, {{0, 0}}}}, ".... .... ...."},
        {"a rectangle, upwards and over the edge", {{cells, {{1, 2}, {9, 1}}}}, ".... .x.x .xxx"},
        {"less a rectangle", {{cells, {{0, 0}, {3, 2}}}, {fewer, {{0, 0}, {1, 1}}}}, "...x ...x xxxx"},
        {"an area by its colour", {{color, {{0, 0}}}}, "xx.. .x.. xx.."},
        {"only corners touch", {{color, {{3, 1}}}}, ".... ...x ...."},
        {"two areas, less one", {{color, {{0, 0}}}, {color, {{2, 2}}}, {fewerColors, {{0, 0}}}}, ".... .... ..xx"},
        {"the hand slips a little", {{color, {{0, 0}, {3, 2}}}}, "xx.. .x.. xx.."},
        {"a drag is no click", {{color, {{0, 0}, {4, 0}, {0, 0}}}}, ".... .... ...."},
    };
    for (const auto &[what, drags, expected] : cases) {
        SCOPED_TRACE(what);
        TestCanvas canvas(before);
        canvas.tools.change({{"tool", "select"}});
        for (const auto &[options, path] : drags) {
            // Options stay set from one drag to the next, and the plain ones do not name
            // selectSubtract. It is cleared before change(options), since afterwards it would
            // spoil the cases that subtract.
            canvas.tools.change({{"selectSubtract", false}});
            canvas.tools.change(options);
            canvas.drag(path);
        }
        EXPECT_EQ(chosen(canvas), expected);
        EXPECT_EQ(canvas.picture(), before);
    }
}

TEST(Selection, TellsLikeColorsByNumbersAndByEye)
{
    constexpr auto byNumbers = SelectColorMatchMode::channelThreshold;
    constexpr auto byEye = SelectColorMatchMode::perceptual;
    const struct {
        QRgb color;
        SelectColorMatchMode mode;
        int tolerance;
        bool isAlike;
    } cases[] = {
        {0xFF646464, byNumbers, 0, true},   {0xFF646465, byNumbers, 0, false},  {0xFF6E5A6E, byNumbers, 10, true},
        {0xFF6F6464, byNumbers, 10, false}, {0xF0646464, byNumbers, 10, false}, {0xFF646465, byEye, 0, false},
        {0xFF646478, byEye, 12, true}, // blue differs less for the eye than green
        {0xFF647864, byEye, 12, false},     {0xF0646464, byEye, 12, false},
    };
    for (const auto &[color, mode, tolerance, isAlike] : cases) {
        EditorLayer layer;
        // The cell at {0, 0} is the one the other is compared with. By numbers, each channel
        // counts on its own: 0xFF6E5A6E is 10 off in three channels and passes a tolerance of 10,
        // while 0xFF6F6464 is 11 off in one and fails. Alpha counts too, in both modes.
        layer.pixels.set(0, 0, 0xFF646464);
        layer.pixels.set(1, 0, color);
        EXPECT_EQ(similarCells(layer, {0, 0, 2, 1}, {0, 0}, mode, tolerance).at(1, 0), isAlike)
            << std::hex << color << " " << int(mode);
    }
    EXPECT_NEAR(perceivedDistance(0xFF000000, 0xFFFFFFFF), 1, 1e-9);
}

TEST(Selection, ARegionConfinesDrawingUntilItIsLeft)
{
    TestCanvas canvas;
    canvas.tools.change({{"tool", "select"}, {"selectMode", "region"}});
    // Dragged from the lower right to the upper left. Both end cells belong to the region, hence 4
    // columns and 2 rows.
    canvas.drag({{5, 4}, {2, 3}});
    EXPECT_EQ(canvas.drawing.bounds(), QRect(2, 3, 4, 2));
    canvas.drag({{9, 9}, {12, 12}}); // outside, where nothing could be drawn
    EXPECT_EQ(canvas.drawing.bounds(), QRect(2, 3, 4, 2));
    // One undo is enough to leave the region, since the drag outside made no step.
    canvas.drawing.undo();
    EXPECT_EQ(canvas.drawing.bounds(), std::nullopt);
}

TEST(Selection, ARegionIsLeftWithItsCanvas)
{
    TestCanvas canvas(".... .... .... ....");
    canvas.drawing.selection().chooseRegion({2, 2, 2, 2});
    // Resizing drops the region in the same step, so one undo brings back both.
    canvas.drawing.resize({2, 2});
    EXPECT_EQ(canvas.drawing.bounds(), std::nullopt) << "nothing could be drawn";
    canvas.drawing.undo();
    EXPECT_EQ(canvas.drawing.bounds(), QRect(2, 2, 2, 2));
}

TEST(Selection, LeavesALockedLayerAndWhatIsChosenAlone)
{
    using Change = void (CanvasSelection::*)();
    for (const Change change : {&CanvasSelection::clear, &CanvasSelection::cutOut, &CanvasSelection::apply}) {
        TestCanvas canvas("rr.");
        QStringList hints;
        QObject::connect(&canvas.drawing, &Drawing::changeRefused, [&](const QString &hint) { hints += hint; });
        CanvasSelection &selection = canvas.drawing.selection();
        selection.chooseAll();
        // apply() needs cells that float; the other two changes work on the chosen ones.
        if (change == &CanvasSelection::apply)
            selection.letFloat(layerOf("..b").pixels);
        EditorLayer locked = layerOf("rr.");
        locked.isLocked = true;
        // The lock comes after choosing and floating, so that each change has something to work on
        // and is refused for the lock alone.
        canvas.drawing.setLayers({locked});
        const SelectionState before = selection.state();
        (selection.*change)();
        EXPECT_EQ(canvas.picture(), "rr.");
        EXPECT_TRUE(selection.state() == before);
        EXPECT_EQ(hints, QStringList{"editorLayerLockedHint"});
    }
}

TEST(Selection, ClearingIsTakenBackToWhatTheLayerHadThen)
{
    TestCanvas canvas("rr.");
    canvas.drawing.selection().chooseAll();
    canvas.tools.setColor(Qt::blue);
    // Drawn after the choice was made: undo has to bring back this blue cell, not the red one that
    // was there when it was chosen.
    canvas.drag({{0, 0}});
    canvas.drawing.selection().clear();
    EXPECT_EQ(canvas.picture(), "...");
    canvas.drawing.undo();
    EXPECT_EQ(canvas.picture(), "br.");
}

TEST(Selection, WhatFloatsLosesNoCellToTheEdgeOrToADeletedLayer)
{
    TestCanvas canvas("rg. ...");
    CanvasSelection &selection = canvas.drawing.selection();
    selection.chooseAll();
    selection.cutOut();
    // The cells move five rows down, off a canvas of two rows. apply() then keeps them floating
    // rather than dropping them, and the next drag, five rows up, brings them home.
    canvas.drag({{0, 0}, {0, 5}});
    selection.apply(); // nothing would land
    EXPECT_TRUE(selection.isFloating());
    canvas.drag({{2, 1}, {2, -4}}); // the adjust tool needs not to hit it
    selection.apply();
    EXPECT_EQ(canvas.picture(), "rg. ...");

    canvas.drawing.undo();
    // After the undo the cells float again, but the layer they were cut from is gone, so putBack()
    // has to give them a new one.
    canvas.drawing.setLayers({layerOf("b..", "other")});
    selection.putBack();
    ASSERT_EQ(canvas.drawing.layers().size(), 2);
    EXPECT_EQ(textOf(canvas.drawing.layers().last(), {3, 2}), "rg. ...");
}

TEST(Selection, WhatIsDraggedIsSettledWhenOtherCellsCome)
{
    TestCanvas canvas("...");
    CanvasSelection &selection = canvas.drawing.selection();
    selection.letFloat(layerOf("b..").pixels);
    canvas.input.press(TestCanvas::mouse(0.5, 0.5));
    canvas.input.move(TestCanvas::mouse(2.5, 0.5));
    // New cells arrive in the middle of a drag. The dragged ones come down where they were, two
    // columns to the right, and the rest of the drag must not move the new ones.
    selection.letFloat(layerOf("g..").pixels);
    canvas.input.move(TestCanvas::mouse(1.5, 0.5));
    canvas.input.release(TestCanvas::mouse(1.5, 0.5));
    EXPECT_EQ(textOf(canvas.drawing.layers().last(), {3, 1}), "..b");
    EXPECT_EQ(selection.place(), QPoint(0, 0));
    canvas.drawing.undo();
    EXPECT_EQ(selection.place(), QPoint(2, 0));
    EXPECT_EQ(canvas.drawing.layers().size(), 1);
}

TEST(Selection, TheUserGoesOnInHisLayerWhenCellsComeDownInANewOne)
{
    TestCanvas canvas("rr.");
    canvas.drawing.selection().letFloat(layerOf("bb.").pixels);
    canvas.drawing.selection().applyToNewLayer("New");
    canvas.tools.setColor(Qt::green);
    // The new layer lies on top but does not become the active one, so the pen goes on in the
    // first.
    canvas.drag({{2, 0}});
    EXPECT_EQ(textOf(canvas.drawing.layers().first(), {3, 1}), "rrg");
    EXPECT_EQ(textOf(canvas.drawing.layers().last(), {3, 1}), "bb.");
}

TEST(Selection, TheAdjustToolIsInHandAsLongAsCellsFloat)
{
    TestCanvas canvas("rr.");
    const auto tool = [&] { return canvas.tools.settings().tool; };
    canvas.tools.setTool(DrawingTool::stampShape);
    canvas.drag({{1, 0}});
    EXPECT_EQ(tool(), DrawingTool::adjust);
    canvas.drawing.undo();
    EXPECT_EQ(tool(), DrawingTool::stampShape);
    canvas.drawing.redo();
    EXPECT_EQ(tool(), DrawingTool::adjust);
    canvas.tools.setTool(DrawingTool::ai); // which leaves them alone, until it brings others
    canvas.drawing.selection().letFloat(layerOf("b").pixels);
    EXPECT_EQ(tool(), DrawingTool::adjust);
    canvas.drawing.undo();
    canvas.tools.setTool(DrawingTool::stampShape);
    // The stamp still floats after the undo, and adjust is now chosen by hand over stampShape.
    // Once apply() leaves nothing floating, the tool before it comes back.
    canvas.tools.setTool(DrawingTool::adjust);
    canvas.drawing.selection().apply();
    EXPECT_EQ(tool(), DrawingTool::stampShape);
    canvas.drawing.undo();
    canvas.drawing.open({3, 1}, {layerOf("...")});
    EXPECT_EQ(tool(), DrawingTool::stampShape);
}
