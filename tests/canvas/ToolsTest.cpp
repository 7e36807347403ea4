/*
 * Checks what the tools do to a picture when the pointer is dragged over it. A ToolCase holds the
 * options, the path and the pictures, and expectPictures() plays it on a new TestCanvas, then
 * looks at the picture, the preview and undo. Tests that need several drags, other layers or
 * signals work on a TestCanvas themselves. In the pictures a dot is an empty cell, # is the colour
 * the pen starts with, and an ending such as +5 counts cells outside the canvas.
 */
#include "canvas/support/TestCanvas.h"

struct ToolCase {
    const char *what;
    QJsonObject options;
    QList<QPoint> path;
    std::string after;
    // Stands last so that a case may leave it out and start from 8 by 6 empty cells.
    std::string before = "........ ........ ........ ........ ........ ........";
};

/// Every drag that changes something is one step, and taking it back shows the old picture.
static void expectPictures(const QList<ToolCase> &cases, const std::function<void(TestCanvas &)> &prepare = {})
{
    for (const ToolCase &test : cases) {
        SCOPED_TRACE(test.what);
        TestCanvas canvas(test.before);
        // Sprays and gradients draw from this palette, which shows as r and b; the pen keeps its
        // own colour.
        canvas.drawing.setColors({{"A", "#FF0000"}, {"B", "#0000FF"}});
        canvas.tools.change(test.options);
        // Whatever is prepared here must leave no step behind, or the last check on canUndo()
        // would fail.
        if (prepare)
            prepare(canvas);
        canvas.drag(test.path);
        // A stamp does not touch the layer yet: the old picture stays until apply() sets the cells
        // down.
        if (canvas.drawing.selection().isFloating()) { // a stamp
            EXPECT_EQ(canvas.picture(), test.before);
            canvas.drawing.selection().apply();
        }
        EXPECT_EQ(canvas.picture(), test.after);
        EXPECT_EQ(canvas.preview(), TestCanvas(test.before).preview()) << "left over in the preview";
        EXPECT_EQ(canvas.drawing.canUndo(), test.after != test.before);
        canvas.drawing.undo();
        EXPECT_EQ(canvas.picture(), test.before);
        // For a stamp, the first undo takes back apply() and lets it float again; the second takes
        // back the stamp itself.
        if (canvas.drawing.selection().isFloating())
            canvas.drawing.undo();
        EXPECT_FALSE(canvas.drawing.canUndo());
    }
}

TEST(Tools, ThePenDrawsWhereThePointerWent)
{
    // The cells between two points of a path are filled in. A brush of even size reaches one cell
    // further to the right and down: size 4 at {3, 2} covers columns 2 to 5 and rows 1 to 4. With
    // penMode single, the dot lands at the last point of the drag. The colorReplace tool goes by
    // single cells in spite of the size and mode given.
    expectPictures({
        {"a dot", {}, {{2, 1}}, "........ ..#..... ........ ........ ........ ........"},
        {"a quick move", {}, {{0, 0}, {5, 3}}, "#....... .##..... ...##... .....#.. ........ ........"},
        {"an even size", {{"penSize", 4}}, {{3, 2}}, "........ ..####.. ..####.. ..####.. ..####.. ........"},
        {"over the edge", {{"penSize", 3}}, {{0, 0}, {-9, 0}}, "##...... ##...... ........ ........ ........ ........"},
        {"mirrored sideways",
         {{"symmetryMode", "horizontal"}},
         {{1, 1}, {1, 2}},
         "........ .#....#. .#....#. ........ ........ ........"},
        {"mirrored twice",
         {{"symmetryMode", "both"}, {"penSize", 2}},
         {{0, 1}},
         "........ ##....## ##....## ##....## ##....## ........"},
        {"a single dot",
         {{"penMode", "single"}, {"penSize", 3}, {"symmetryMode", "vertical"}},
         {{3, 3}, {5, 2}, {0, 0}},
         "##...... ##...... ........ ........ ##...... ##......"},
        {"a single dot outside",
         {{"penMode", "single"}},
         {{9, 2}},
         "........ ........ ........ ........ ........ ........"},
        {"over another colour, cell by cell",
         {{"tool", "colorReplace"}, {"penMode", "single"}, {"penSize", 4}},
         {{0, 0}, {2, 0}},
         "###r rrrr",
         "rrrr rrrr"},
    });
}

TEST(Tools, TheEraserEmptiesCells)
{
    // Size 2 takes columns 0 to 2 of rows 1 and 2 here, and the mirror image takes columns 3 to 5,
    // so both rows are emptied. Erasing empty cells makes no step.
    const QJsonObject eraser{{"tool", "eraser"}, {"eraserSize", 2}, {"symmetryMode", "horizontal"}};
    expectPictures({
        {"a stroke", eraser, {{0, 1}, {1, 1}}, "rrrrrr ...... ...... rrrrrr", "rrrrrr rrrrrr rrrrrr rrrrrr"},
        {"nothing there", eraser, {{0, 1}, {1, 1}}, "r..... ...... ...... rrrrrr", "r..... ...... ...... rrrrrr"},
    });
}

TEST(Tools, LinesAndStampsSpanADrag)
{
    const QJsonObject stamp{{"tool", "stampShape"}};
    // The last point decides: the first line runs from {1, 2} to {6, 3}, and {7, 5} leaves no
    // trace. A flat line is thickened up and down, a steep one sideways. The side of a stamp is
    // the longer way of the drag plus 1, so {4, 2} to {1, 4} gives 4, and it spreads right and
    // down from the press even if the drag goes left. A stamp wholly outside does not float at
    // all.
    expectPictures({
        {"wide and flat",
         {{"tool", "line"}, {"lineWidth", 3}},
         {{1, 2}, {7, 5}, {6, 3}},
         "........ .###.... .######. .######. ....###. ........"},
        {"wide and steep",
         {{"tool", "line"}, {"lineWidth", 2}},
         {{1, 0}, {2, 3}},
         ".##..... .##..... ..##.... ..##.... ........ ........"},
        {"dashed, without mirror images",
         {{"tool", "line"}, {"lineStyle", "dashed"}, {"symmetryMode", "both"}},
         {{0, 0}, {7, 0}},
         "##..##.. ........ ........ ........ ........ ........"},
        {"a point",
         {{"tool", "line"}, {"lineWidth", 3}},
         {{1, 2}},
         "........ .#...... .#...... .#...... ........ ........"},
        {"a stamp has its corner at the press",
         stamp,
         {{4, 2}, {1, 4}},
         "........ ........ ....#### ....#### ....#### ....####"},
        {"a stamp over the edge", stamp, {{-1, -2}, {-1, 1}}, "###..... ###..... ........ ........ ........ ........"},
        {"a stamp outside", stamp, {{8, 2}, {12, 2}}, "........ ........ ........ ........ ........ ........"},
    });
}

TEST(Tools, TheBucketFillsWhatIsConnected)
{
    const QJsonObject bucket{{"tool", "bucket"}};
    // Cells connect along their sides. In the first case the empty cell {4, 0} touches the filled
    // {3, 1} by a corner, so it stays empty. A fill with the colour already there makes no step.
    expectPictures({
        {"around corners but not across them",
         bucket,
         {{0, 0}},
         "###r.. #r##r. #rr#r. #####r",
         "...r.. .r..r. .rr.r. .....r"},
        {"a colour", bucket, {{1, 1}}, "...#.. .#..#. .##.#. .....r", "...#.. .r..#. .rr.#. .....r"},
        {"the same colour", bucket, {{3, 0}}, "...#..", "...#.."},
        {"outside", bucket, {{6, 0}}, "...r..", "...r.."},
    });
}

TEST(Tools, TheBucketPutsOneBeadInThePlaceOfAnotherOfItsLook)
{
    // A cell holds a code besides its colour. setColor() names just the colour, which the cell has
    // already, so the bucket leaves it; setPaint() names a code too, and that makes the
    // difference.
    const CellColor old("A1", 0xFFFF0000);
    TestCanvas canvas;
    EditorLayer layer;
    layer.pixels.set(0, 0, old);
    canvas.drawing.open({1, 1}, {layer});
    canvas.tools.setTool(DrawingTool::bucket);
    const auto cell = [&] { return canvas.drawing.activeLayer()->pixels.at(0, 0); };
    canvas.tools.setColor(Qt::red);
    canvas.drag({{0, 0}});
    EXPECT_EQ(cell(), old) << "nobody has named another bead";
    canvas.tools.setPaint({"B2", 0xFFFF0000});
    canvas.drag({{0, 0}});
    EXPECT_EQ(cell(), CellColor("B2", 0xFFFF0000));
}

TEST(Tools, AColorWithoutAlphaCountsAsAnEmptyCell)
{
    // Red with an alpha of 0. The eyedropper has to look through it to the blue below, and the
    // fill has to cross it to get from {0, 0} to {2, 0}.
    constexpr QRgb invisible = 0x00FF0000;
    EditorLayer layer = layerOf("...");
    layer.pixels.set(1, 0, invisible);
    EditorLayer low = layerOf(".b.", "low");
    low.zIndex = -1;
    TestCanvas canvas;
    canvas.drawing.open({3, 1}, {layer, low});
    canvas.tools.setTool(DrawingTool::eyedropper);
    canvas.drag({{1, 0}});
    EXPECT_EQ(canvas.tools.color(), QColor(Qt::blue));
    canvas.tools.setTool(DrawingTool::bucket);
    canvas.drag({{0, 0}});
    EXPECT_EQ(canvas.picture(), "bbb");
}

TEST(Tools, AFillReachesEveryCellOfALargeCanvas)
{
    TestCanvas canvas;
    EditorLayer layer = layerOf("r");
    layer.offsetX = -5;
    layer.offsetY = 3;
    canvas.drawing.open({100, 50}, {layer});
    canvas.tools.change({{"tool", "bucket"}});
    canvas.drag({{99, 49}});
    // The layer's own red cell lies at {-5, 3} of the canvas, where the fill must neither go on
    // nor take it away. In the layer, the corner {99, 49} is {104, 46}, less the offset.
    EXPECT_EQ(canvas.drawing.activeLayer()->pixels.count(), 100 * 50 + 1);
    EXPECT_EQ(canvas.drawing.activeLayer()->pixels.at(104, 46).look(), 0xFF000000);
    canvas.tools.setColor(Qt::red); // whole tiles of one colour share their memory, which must not show
    canvas.tools.setTool(DrawingTool::pen);
    canvas.drag({{40, 20}});
    EXPECT_EQ(canvas.drawing.activeLayer()->pixels.at(45, 17).look(), 0xFFFF0000);
    EXPECT_EQ(canvas.drawing.activeLayer()->pixels.at(45 + 16, 17).look(), 0xFF000000);
}

TEST(Tools, SpraysMixThePalette)
{
    // The uniform spray alternates the colours by place on the canvas: r where x + y is even, b
    // where it is odd. Size 3 is a radius, so from {3, 3} the disc reaches {3, 0} and {0, 3}. A
    // press outside does nothing, even where the disc would reach the canvas.
    const QJsonObject spray{{"tool", "bucket"}, {"bucketMode", "sprayUniform"}, {"spraySize", 3}};
    expectPictures({
        {"a disc", spray, {{3, 3}}, "...b.... .rbrbr.. .brbrb.. brbrbrb. .brbrb.. .rbrbr.."},
        {"in a corner", spray, {{0, 0}}, "rbrb.... brb..... rbr..... b....... ........ ........"},
        {"outside", spray, {{-1, 0}}, "........ ........ ........ ........ ........ ........"},
    });

    TestCanvas canvas("........ ........ ........ ........ ........ ........ ........ ........");
    canvas.tools.change({{"tool", "bucket"}, {"bucketMode", "sprayRandom"}, {"spraySize", 20}});
    canvas.drag({{3, 3}});
    const qsizetype count =
        std::ranges::count(canvas.picture(), '#'); // without a palette it takes the colour of the pen
    // Chance decides which of the 64 cells are hit, so the count is held between wide limits, and
    // the rest must be empty.
    EXPECT_GT(count, 10);
    EXPECT_LT(count, 54);
    EXPECT_EQ(std::ranges::count(canvas.picture(), '.'), 64 - count);
}

TEST(Tools, GradientsRunThroughTheChosenColors)
{
    const QJsonObject linear{{"tool", "gradient"}};
    const QJsonObject radial{{"tool", "gradient"}, {"gradientType", "radial"}};
    const QJsonObject angular{{"tool", "gradient"}, {"gradientType", "angular"}};
    const QJsonObject region{{"tool", "gradient"}, {"gradientApplyMode", "region"}};
    // With two colours in the palette, the way from r to b is a fixed pattern of both, so exact
    // pictures can be expected. Region mode fills just the dragged rectangle, here columns 2 to 5
    // of rows 1 and 2. Without a drag the linear gradient changes nothing, while a radial one that
    // returns to its start still fills.
    expectPictures({
        {"along a drag",
         linear,
         {{0, 0}, {7, 0}},
         "brbrbbbb rrrbrbrb rrbrbbbb rrrbrbbb",
         "........ ........ ........ ........"},
        {"around its start",
         radial,
         {{0, 0}, {4, 0}},
         "brbbbbbb rbrbbbbb brbbbbbb rbbbbbbb",
         "........ ........ ........ ........"},
        {"around its start, in place",
         radial,
         {{0, 0}, {4, 0}, {0, 0}},
         "brrrbrrr rrrrrrrr rrrrrrrr rrrrrrrr",
         "........ ........ ........ ........"},
        {"in a rectangle",
         region,
         {{2, 1}, {5, 2}},
         "........ ..rrrb.. ..brbb.. ........",
         "........ ........ ........ ........"},
        {"in a single cell", region, {{2, 1}, {3, 1}, {2, 1}}, "....", "...."},
        {"without a drag", linear, {{2, 1}}, "....", "...."},
    });
}

TEST(Tools, AGradientRunsThroughNothingWhereTheUserPutsIt)
{
    // The index -1 stands for nothing and puts empty cells over the green at its end. The palette
    // has one colour, so 7 is not in it, and nothing then takes the start, just as with {-1, 0}.
    const struct {
        QJsonArray colors;
        std::string picture;
    } cases[] = {{{0, 7}, "r.r.rrrr"}, {{-1, 0}, "r.r.rrrr"}, {{0, -1}, ".r.r...."}};
    for (const auto &[colors, picture] : cases) {
        TestCanvas canvas("gggggggg");
        canvas.drawing.setColors({{"A", "#FF0000"}});
        canvas.tools.change({{"tool", "gradient"}});
        canvas.tools.changeColorSet({{"includeTransparent", true}, {"indices", colors}});
        canvas.drag({{0, 0}, {7, 0}});
        EXPECT_EQ(canvas.picture(), picture);
    }
}

TEST(Tools, NothingLeavesTheChosenRegion)
{
    // Columns 1 to 3 of rows 1 and 2. The mirror images of {3, 1} in column 4 are cut off. In the
    // last case the canvas has a single row, which the region does not meet, so the gradient fills
    // it all.
    const QRect region(1, 1, 3, 2);
    const std::string before = "........ ........ ........ ........";
    const std::string filled = "........ .###.... .###.... ........";
    expectPictures(
        {
            {"the pen", {{"penSize", 10}}, {{3, 2}}, filled, before},
            {"its mirror image", {{"symmetryMode", "both"}}, {{3, 1}}, "........ ...#.... ...#.... ........", before},
            {"a line", {{"tool", "line"}}, {{0, 1}, {7, 1}}, "........ .###.... ........ ........", before},
            {"a fill", {{"tool", "bucket"}}, {{2, 2}}, filled, before},
            {"a fill from outside", {{"tool", "bucket"}}, {{0, 0}}, before, before},
            {"the eraser",
             {{"tool", "eraser"}, {"eraserSize", 9}},
             {{3, 2}},
             "rrrrr r...r r...r rrrrr",
             "rrrrr rrrrr rrrrr rrrrr"},
            {"a gradient in a rectangle",
             {{"tool", "gradient"}, {"gradientApplyMode", "region"}},
             {{0, 0}, {0, 3}},
             before,
             before},
            {"a gradient over the whole canvas",
             {{"tool", "gradient"}, {"gradientType", "angular"}},
             {{9, 0}, {8, 0}},
             "bbbb",
             "...."},
        },
        [&](TestCanvas &canvas) { canvas.drawing.setBounds(region); });
}

TEST(Tools, AStampFloatsOverALockedLayerAndBeyondTheChosenRegion)
{
    TestCanvas canvas("r... .... ....");
    EditorLayer layer = *canvas.drawing.activeLayer();
    layer.isLocked = true;
    canvas.drawing.open(canvas.drawing.size(), {layer});
    canvas.drawing.setBounds(QRect(0, 0, 1, 1));
    canvas.tools.setTool(DrawingTool::stampShape);
    canvas.drag({{0, 0}, {2, 2}});
    // Neither the lock nor the region of one cell holds the stamp back, as it changes no layer
    // while it floats.
    EXPECT_EQ(canvas.drawing.selection().state().floating.area(), QRect(0, 0, 3, 3));
    EXPECT_EQ(canvas.picture(), "r... .... ....");
}

TEST(Tools, ALockedLayerStaysAsItIs)
{
    for (const char *tool : {"pen", "colorReplace", "eraser", "line", "bucket", "gradient"}) {
        TestCanvas canvas("rr.. rr.. .... ....");
        EditorLayer layer = *canvas.drawing.activeLayer();
        layer.isLocked = true;
        canvas.drawing.open(canvas.drawing.size(), {layer});
        canvas.drawing.setColors({{"A", "#FF0000"}, {"B", "#0000FF"}});
        canvas.tools.change({{"tool", tool}});
        canvas.drag({{0, 0}, {3, 3}});
        EXPECT_EQ(canvas.picture(), "rr.. rr.. .... ....") << tool;
        EXPECT_EQ(canvas.preview(), ".... .... .... ....") << tool;
        EXPECT_FALSE(canvas.drawing.canUndo()) << tool;
    }
}

TEST(Tools, ThePanToolMovesTheLayerInOneStep)
{
    TestCanvas canvas("r..... ......");
    canvas.tools.change({{"tool", "pan"}, {"panMode", "move"}});
    // What counts is the way from press to release, {2, 1}, and not the detour over {5, 0}.
    canvas.drag({{0, 0}, {5, 0}, {2, 1}});
    EXPECT_EQ(canvas.picture(), "...... ..r...");
    canvas.drag({{0, 0}, {5, 0}, {0, 0}}); // no step
    // Had the drag back to its start made a step, this undo would take back that one and leave the
    // layer moved.
    canvas.drawing.undo();
    EXPECT_EQ(canvas.picture(), "r..... ......");
    EXPECT_FALSE(canvas.drawing.canUndo());

    canvas.tools.change({{"panMode", "view"}});
    canvas.drag({{0, 0}, {5, 0}});
    EXPECT_EQ(canvas.picture(), "r..... ......");
}

TEST(Tools, DrawsAtItsPlaceInAMovedLayer)
{
    TestCanvas canvas("rrrr rrrr");
    canvas.tools.change({{"tool", "pan"}, {"panMode", "move"}});
    canvas.drag({{0, 0}, {-1, 1}});
    canvas.tools.setTool(DrawingTool::pen);
    canvas.drag({{0, 0}, {3, 0}});
    canvas.tools.setTool(DrawingTool::eraser);
    canvas.drag({{1, 1}});
    // Four r of the second row now lie below the canvas and one of the first to its left, which
    // makes +5. Pen and eraser must reckon with the offset to hit the cells under the pointer.
    EXPECT_EQ(canvas.picture(), "#### r.r. +5");
}

TEST(Tools, TheEyedropperTakesWhatIsSeen)
{
    TestCanvas canvas;
    EditorLayer low = layerOf("rr.", "low");
    EditorLayer moved = layerOf("b", "moved");
    moved.zIndex = 1;
    moved.offsetX = 1;
    EditorLayer hidden = layerOf("ggg", "hidden");
    hidden.zIndex = 2;
    hidden.isVisible = false;
    // The list is not in the order of height: low comes last and lies at the bottom, while hidden
    // lies on top and must be passed over.
    canvas.drawing.open({3, 1}, {moved, hidden, low});
    canvas.tools.setTool(DrawingTool::eyedropper);

    canvas.input.press(TestCanvas::mouse(0.5, 0.5));
    EXPECT_TRUE(canvas.input.preview().showsLoupe);
    EXPECT_EQ(canvas.tools.color(), QColor(Qt::red));
    canvas.input.move(TestCanvas::mouse(1.5, 0.5));
    EXPECT_EQ(canvas.tools.color(), QColor(Qt::blue));
    canvas.input.move(TestCanvas::mouse(2.5, 0.5)); // empty
    canvas.input.release(TestCanvas::mouse(2.5, 0.5));
    EXPECT_EQ(canvas.tools.color(), QColor(Qt::blue));
    EXPECT_FALSE(canvas.input.preview().showsLoupe);
}

TEST(Tools, RefuseToChangeALayerThatIsUnseenOrLocked)
{
    // The second value tells whether the tool would change the layer and so has to be refused.
    const std::pair<QJsonObject, bool> tools[] = {
        {{{"tool", "pen"}}, true},
        {{{"tool", "eraser"}}, true},
        {{{"tool", "bucket"}}, true},
        {{{"tool", "line"}}, true},
        {{{"tool", "gradient"}}, true},
        {{{"tool", "eyedropper"}}, false},
        {{{"tool", "pan"}, {"panMode", "view"}}, false},
        {{{"tool", "pan"}, {"panMode", "move"}}, true},
    };
    const std::pair<QString, std::function<void(EditorLayer &)>> obstacles[] = {
        {"editorLayerLockedHint", [](EditorLayer &layer) { layer.isLocked = true; }},
        {"editorLayerHiddenHint", [](EditorLayer &layer) { layer.isVisible = false; }},
        {"editorLayerFadedHint", [](EditorLayer &layer) { layer.opacity = 0; }},
    };
    for (const auto &[hint, obstruct] : obstacles) {
        for (const auto &[options, changesLayer] : tools) {
            SCOPED_TRACE(options["tool"].toString().toStdString());
            if (hint == "editorLayerLockedHint" && options["panMode"] == "move")
                continue; // a lock protects the cells, not the place
            TestCanvas canvas("rr.. ....");
            EditorLayer layer = layerOf("rr.. ....");
            obstruct(layer);
            canvas.drawing.open(canvas.drawing.size(), {layer});
            QStringList hints;
            QObject::connect(&canvas.drawing, &Drawing::changeRefused, [&](const QString &hint) { hints += hint; });
            canvas.tools.change(options);
            // The drag has three points, but the hint must come once and not with each move.
            canvas.drag({{0, 0}, {1, 1}, {3, 1}});
            EXPECT_EQ(canvas.picture(), "rr.. ....");
            EXPECT_EQ(canvas.preview(), ".... ....");
            EXPECT_FALSE(canvas.drawing.canUndo());
            EXPECT_EQ(hints, changesLayer ? QStringList{hint} : QStringList()) << "one for each attempt";
        }
    }
}
