/*
 * Drives the editor's tool bar and option strip as a user would, with clicks and keys on a small
 * QML page, and reads the outcome from shared state. A fixture loads the page and fills the
 * canvas; a test then sets a tool on the shared `ToolBox`, and the strip offers the chips that
 * belong to it. Controls are found by their labels, while results come back through the tool
 * settings, the colour set or the `Drawing`. Many checks poll for up to a second, since a choice
 * need not arrive at once. The last test uses `ColorMix` alone, without a page.
 */
#include "beads/inventory/InventoryController.h"
#include "beads/systems/CustomColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "components/motion/Motion.h"
#include "editor/tools/colors/ColorMix.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

namespace {

// The object names are the handles by which the tests reach the items, so they must match the
// strings used below. In the window of 900 by 600 the bar is 480 high, which is what makes eleven
// buttons fit into one column or spread over several.
const QByteArray page = R"(
    import Tessellane.Canvas
    import Tessellane.Editor

    Rectangle {
        color: AppColors.pageBackground
        LayerHost {}
        Drawing { id: canvas; objectName: "drawing" }
        EditorToolBar { objectName: "bar"; drawing: canvas; width: 52 * columns; height: parent.height - 120 }
        ToolOptionsStrip {
            objectName: "strip"
            width: parent.width
            anchors.bottom: parent.bottom
            drawing: canvas
        }
    })";

/// A layer with a red cell at its left end, on a canvas with three colours.
class ToolOptions : public testing::Test {
protected:
    // The members are built before this body runs, so the page is already loaded here. The order
    // of the palette matters to the later tests: R1 is index 0, G2 is 1 and B3 is 2.
    ToolOptions()
    {
        view.shared<Motion>().setReduced(true);
        await(view.shared<Database>().initialize());
        EditorLayer layer;
        layer.name = "Flower";
        layer.pixels.set(0, 0, red);
        drawing.setColors({{"R1", "#FF0000"}, {"G2", "#00FF00"}, {"B3", "#0000FF"}});
        // Eight cells in one row, so a flip from left to right takes the red cell from x = 0 to x
        // = 7.
        drawing.open({8, 1}, {layer});
    }

    void press(const QString &text) { view.click(*view.button(text)); }
    bool isRedAt(int x) const { return drawing.activeLayer()->pixels.at(x, 0).look() == red; }

    static constexpr QRgb red = 0xFFFF0000;
    // Must stay above the two references below, because members are initialised in the order of
    // their declaration and both are taken from the view.
    TestView view{page, {900, 600}};
    ToolBox &tools = view.shared<ToolBox>();
    Drawing &drawing = *view.root()->findChild<Drawing *>("drawing");
};

} // namespace

TEST_F(ToolOptions, ToolBarFillsItsColumnsFromTheLeft)
{
    // Counts of buttons in each column, from left to right. Eleven tools in three columns need
    // four rows, which gives 4, 4 and 3. No columns at all counts as one.
    const struct {
        int columns;
        QList<int> buttons;
    } cases[] = {{0, {11}}, {1, {11}}, {2, {6, 5}}, {3, {4, 4, 3}}, {4, {3, 3, 3, 2}}};
    drawing.resize({32, 32});
    const QStringList names{"Move", "Pen",  "Eraser",   "Fill",   "Select",      "Pick colour",
                            "Line", "Text", "Gradient", "Shapes", "Draw with AI"};
    for (const auto &[columns, expected] : cases) {
        view.find("bar")->setProperty("columns", columns);
        view.wait(20);
        // Keyed by the x of a button's centre. The map sorts its keys, so its values are the
        // columns from left to right, provided that the buttons of a column share exactly the same
        // centre.
        QMap<int, int> buttons;
        for (const QString &name : names)
            ++buttons[view.centreOf(*view.button(name)).x()];
        EXPECT_EQ(buttons.values(), expected) << columns << " columns";
    }
}

TEST_F(ToolOptions, PressingAChipChangesTheTool)
{
    // An empty choice means that the chip acts by itself; otherwise it opens a menu and the choice
    // is pressed there. The predicate reads the one setting that must have changed.
    const struct {
        DrawingTool tool;
        QString chip;
        QString choice; // in the menu that the chip opens, if any
        std::function<bool(const ToolSettings &)> isSet;
    } cases[] = {
        {DrawingTool::eraser, "5", "", [](auto &now) { return now.eraserSize == 5; }},
        {DrawingTool::pan, "Move the layer", "", [](auto &now) { return now.panMode == PanMode::move; }},
        {DrawingTool::gradient, "Round", "", [](auto &now) { return now.gradientType == GradientType::radial; }},
        {DrawingTool::gradient, "Dragged area", "",
         [](auto &now) { return now.gradientApplyMode == GradientApplyMode::region; }},
        {DrawingTool::line, "Solid", "Dashed", [](auto &now) { return now.lineStyle == LineStyle::dashed; }},
        {DrawingTool::bucket, "Fill an area", "Spray several colours",
         [](auto &now) { return now.bucketMode == BucketMode::sprayRandom; }},
    };
    for (const auto &wanted : cases) {
        tools.setTool(wanted.tool);
        press(wanted.chip);
        if (!wanted.choice.isEmpty())
            press(wanted.choice);
        EXPECT_TRUE(view.waitUntil([&] { return wanted.isSet(tools.settings()); }, 1000)) << wanted.chip.toStdString();
    }
    tools.setTool(DrawingTool::pen);
    // The pen has no options, so the strip folds away and takes no room from the canvas.
    EXPECT_EQ(view.find("strip")->height(), 0);
}

TEST_F(ToolOptions, StandOnOneLineOrTwo)
{
    tools.setTool(DrawingTool::gradient);
    QQuickItem &strip = *view.find("strip");
    // Width and expected height: 900 holds everything on one line of 40, while 400 needs two
    // lines, 64 in all. At 200 there is still no third line; what doesn't fit runs past the edge.
    const std::pair<double, double> heights[]{{900, 40}, {400, 64}, {200, 64}};
    for (const auto &[width, height] : heights) {
        strip.setWidth(width);
        view.picture();
        EXPECT_EQ(strip.height(), height) << width;
        for (const char *first : {"Straight", "Whole canvas"}) {
            const double left = view.button(first)->mapToItem(&strip, {0, 0}).x();
            // These two chips begin the two groups. On two lines both must start at the left
            // margin of 12; on the single line at 900 they stand side by side, so that width is
            // let through.
            EXPECT_TRUE(left == 12 || width == 900) << first << " begins at " << left << " of " << width;
        }
    }
    QQuickItem &last = *view.button("Dragged area"); // beyond the edge
    // The strip is still 200 wide from the last round. Reaching the chip by keyboard has to bring
    // it into view, or the focus would sit where nobody sees it.
    last.forceActiveFocus(Qt::TabFocusReason);
    const QRectF place = last.mapRectToItem(&strip, last.boundingRect());
    EXPECT_TRUE(place.left() >= 0 && place.right() <= 200) << place.left() << " to " << place.right();
}

TEST_F(ToolOptions, TheAnswersToOneQuestionAreOneStopForTheKeyboard)
{
    // Arrow keys move inside a group, here from "Straight" to "Round". Tab leaves the group and
    // lands on the next question instead of on another kind of gradient.
    tools.setTool(DrawingTool::gradient);
    view.button("Straight")->forceActiveFocus(Qt::TabFocusReason);
    view.pressKey(Qt::Key_Right);
    EXPECT_TRUE(view.button("Round")->hasActiveFocus());
    view.pressKey(Qt::Key_Tab);
    EXPECT_TRUE(view.button("Whole canvas")->hasActiveFocus());
}

TEST_F(ToolOptions, ASecondClickOnAMenuChoosesNothing)
{
    tools.setTool(DrawingTool::bucket);
    // Measured once, before the menu opens, because both clicks must hit the same point even if
    // the menu then covers the chip. The second click may not count as picking the entry under the
    // pointer.
    const QPoint chip = view.centreOf(*view.button("Fill an area"));
    for (int click = 0; click < 2; ++click) {
        view.press(chip);
        view.release(chip);
        view.wait(20);
    }
    EXPECT_EQ(tools.settings().bucketMode, BucketMode::fill);
}

TEST_F(ToolOptions, SpraysOfferTheColorsThatTheyMix)
{
    tools.setTool(DrawingTool::bucket);
    // Plain filling takes a single colour, so the strip has the single chooser here; the two spray
    // modes in the loop offer a set instead.
    EXPECT_TRUE(view.button("Choose a colour"));
    for (const char *mode : {"sprayUniform", "sprayRandom"}) {
        tools.change({{"bucketMode", mode}});
        press("2 colours");
        press("Cancel");
    }
}

TEST_F(ToolOptions, SizesAreSetWithTheArrowKeysAndStayInRange)
{
    tools.setTool(DrawingTool::line);
    view.button("Solid")->forceActiveFocus();
    // Going back from "Solid" reaches the control for the line width, which stands before it.
    view.pressKey(Qt::Key_Backtab);
    for (int time = 0; time < 7; ++time)
        view.pressKey(Qt::Key_Right);
    // Seven presses end at 5, the top of the range, instead of running on past it.
    EXPECT_EQ(tools.settings().lineWidth, 5);
}

TEST_F(ToolOptions, ALayerIsClearedOnlyAfterAQuestionAndInOneStep)
{
    tools.setTool(DrawingTool::pan);
    press("Flip the layer left to right");
    EXPECT_TRUE(view.waitUntil([&] { return isRedAt(7); }, 1000));

    press("Clear the layer");
    press("Cancel");
    // The first question must be gone before the button is pressed again; otherwise the next
    // search for "Cancel" could find the old one.
    view.waitUntilGone("Cancel");
    EXPECT_TRUE(isRedAt(7));

    press("Clear the layer");
    view.button("Cancel");
    // The confirming button is reached by keyboard alone: two tabs to get there and a space to
    // press it.
    view.pressKey(Qt::Key_Tab);
    view.pressKey(Qt::Key_Tab);
    view.pressKey(Qt::Key_Space);
    EXPECT_TRUE(view.waitUntil([&] { return !isRedAt(7); }, 1000));

    // The first undo brings back the cleared layer and the second takes back the flip. Nothing is
    // left after that, so each action was one step and the cancelled question added none.
    drawing.undo();
    EXPECT_TRUE(isRedAt(7));
    drawing.undo();
    EXPECT_TRUE(isRedAt(0));
    EXPECT_FALSE(drawing.canUndo());
}

TEST_F(ToolOptions, TheStampToolAsksForAShape)
{
    press("Shapes");
    EXPECT_EQ(tools.settings().tool, DrawingTool::stampShape);
    press("Heart");
    press("Cancel");
    view.waitUntilGone("Cancel");
    // The picked shape counts only after "OK", so cancelling leaves the one that was set before.
    EXPECT_EQ(tools.stampShape(), "rectangle_filled");

    press("Shapes");
    press("Heart");
    press("OK");
    EXPECT_TRUE(view.waitUntil([&] { return tools.stampShape() == "heart"; }, 1000));
}

TEST_F(ToolOptions, ThePaletteGivesTheCurrentColor)
{
    tools.setTool(DrawingTool::line);
    press("Choose a colour");
    // A single colour is taken as soon as it is pressed; unlike the mix of several colours, no
    // "OK" follows.
    press("G2");
    EXPECT_TRUE(view.waitUntil([&] { return tools.color() == QColor("#00FF00"); }, 1000));
}

TEST_F(ToolOptions, ColorsToMixAreChosenAndPutInOrder)
{
    tools.setTool(DrawingTool::gradient);
    press("2 colours");
    // The set starts as {0, 1}. Pressing R1 takes it out, "Empty" adds -1 and B3 adds 2, which
    // leaves {1, -1, 2}.
    press("R1");
    press("Empty");
    press("B3");
    // Green, nothing, blue: blue goes to the front and then one place back.
    const QPoint blue = view.centreOf(*view.button("#0000ff"));
    view.press(blue);
    // The pointer travels in small steps, as in a real drag, and ends 120 pixels to the left,
    // before both other colours. That makes {2, 1, -1}, and the arrow key then turns it into {1,
    // 2, -1}.
    for (int way = 0; way <= 120; way += 10)
        view.move(blue - QPoint(way, 0));
    view.release(blue - QPoint(120, 0));
    view.button("#0000ff")->forceActiveFocus();
    view.pressKey(Qt::Key_Right);
    press("OK");
    EXPECT_TRUE(view.waitUntil([&] { return tools.colorSet().indices == QList<int>{1, 2, -1}; }, 1000));
    EXPECT_TRUE(tools.colorSet().includeTransparent);

    // With one colour left in the palette the chip counts one and can't be pressed.
    drawing.setColors({{"R1", "#FF0000"}});
    EXPECT_FALSE(view.button("1 colour")->isEnabled()) << "there is nothing to mix";
}

TEST_F(ToolOptions, BeadsThatThePatternLacksCanBeMixed)
{
    const CustomColorSystem system =
        newCustomColorSystem({{"A1", "#FFFF00"}, {"A2", "#FF00FF"}, {"R1", "#FF0000"}}, "Mine");
    // The system is stored before the brand is switched, since the brand refers to it by its id.
    // From then on the stock holds A1 and A2, which the pattern doesn't have.
    await(view.shared<CustomColorSystems>().addCustomColorSystem(system));
    await(view.shared<InventoryController>().switchBrand(customBrand(system.id, system.name), system.colors, {}));
    drawing.setColors({{"R1", "#FF0000"}});
    tools.changeColorSet({{"indices", QJsonArray{0}}});
    tools.setTool(DrawingTool::gradient);
    press("1 colour");
    for (const char *bead : {"R1", "A2", "A1", "OK"}) // without the red one
        press(bead);
    EXPECT_TRUE(view.waitUntil([&] { return tools.colorSet().indices == QList<int>{1, 2}; }, 1000));
    // Beads from the stock join the palette behind R1 in the order in which they were pressed: A2
    // becomes index 1 and A1 index 2. That is why the set above is {1, 2}.
    EXPECT_EQ(drawing.colors(), (QList<PixelColor>{{"R1", "#FF0000"}, {"A2", "#FF00FF"}, {"A1", "#FFFF00"}}));
}

TEST_F(ToolOptions, ThePaletteIsOneStopForTheKeyboard)
{
    tools.setTool(DrawingTool::gradient);
    press("2 colours");
    view.button("R1")->forceActiveFocus();
    // Two steps right lead from R1 to B3, and the space makes {0, 1, 2}. Tab skips the rest of the
    // palette, and the last space removes index 0.
    for (const Qt::Key key : {Qt::Key_Right, Qt::Key_Right, Qt::Key_Space, Qt::Key_Tab, Qt::Key_Space})
        view.pressKey(key); // adds blue, goes on to the chosen ones and takes the first out
    press("OK");
    EXPECT_TRUE(view.waitUntil([&] { return tools.colorSet().indices == QList<int>{1, 2}; }, 1000));
}

TEST(ColorMix, TakesNoMoreThanEightColors)
{
    ColorMix mix;
    const auto count = [&] { return mix.property("chosen").value<MultiColorSet>().indices.size(); };
    for (int index = 0; index < 10; ++index)
        mix.toggle(index);
    // Indices 0 to 7 fill the set, and 8 and 9 are turned away without pushing out an earlier one.
    EXPECT_EQ(count(), 8);
    // An index that is already chosen is removed by the same call, so a full set can still shrink.
    mix.toggle(3);
    EXPECT_EQ(count(), 7);
}
