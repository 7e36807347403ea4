/*
 * Shows the colour panel and the colour strip in a small test scene and works them with presses,
 * drags and keys. Both views share one Drawing, which holds the palette, and the shared ToolBox,
 * which holds the current colour, so the tests act on a view and read the result from those two.
 * The strip also opens a sheet through its Palette button, which searches, arranges and extends
 * the same palette. A test has to activate a view before it can find any of its swatches.
 */
#include "canvas/drawing/Drawing.h"
#include "canvas/tools/ToolBox.h"
#include "components/motion/Motion.h"
#include "editor/colors/ColorFilter.h"
#include "patterns/colors/HexColor.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

namespace {

// Both loaders start inactive, so a test builds just the view it needs, and only after the
// constructor has prepared the database and the colours.
const QByteArray page = R"(
    import Tessellane.Canvas
    import Tessellane.Editor

    Item {
        LayerHost { z: 1 }
        Drawing { id: canvas; objectName: "drawing" }
        Loader {
            objectName: "panel"
            active: false
            width: 224
            height: 400
            sourceComponent: ColorPanel { drawing: canvas }
        }
        Loader {
            objectName: "strip"
            active: false
            width: parent.width
            anchors.bottom: parent.bottom
            sourceComponent: ColorStrip { drawing: canvas }
        }
    })";

/// A document with colours from elsewhere, so that only they are shown.
class ColorViews : public testing::Test {
protected:
    ColorViews()
    {
        await(view.shared<Database>().initialize());
        // Swatches are found by where they stand on the window, so nothing should still be gliding
        // when a test presses.
        view.shared<Motion>().setReduced(true);
        drawing.setColors({{"R1", "#FF0000"}, {"G2", "#00FF00"}, {"B3", "#0000FF"}});
    }

    void show(const QString &name) { view.find(name)->setProperty("active", true); }
    QString codes() const
    {
        QStringList codes;
        for (const PixelColor &entry : drawing.colors())
            codes += entry.code;
        return codes.join(' ');
    }
    void press(const QString &text) { view.click(*view.button(text)); }

    // Comes first because the two references below are taken from it; members are initialised in
    // this order.
    TestView view{page, {700, 600}};
    ToolBox &tools = view.shared<ToolBox>();
    Drawing &drawing = *view.root()->findChild<Drawing *>("drawing");
};

} // namespace

TEST_F(ColorViews, APressPicksAColorAndAHeldOneMoves)
{
    show("panel");
    // These are places on the window, not swatches: after the first move, G2 stands where R1 was.
    const QPoint red = view.centreOf(*view.button("R1"));
    const QPoint blue = view.centreOf(*view.button("B3"));
    press("B3");
    EXPECT_EQ(tools.color(), QColor("#0000FF"));

    view.press(red);
    // Only a press that is held becomes a move; a short one picks the colour.
    view.wait(350);
    view.move(red + QPoint(20, 5));
    view.move(blue);
    view.release(blue);
    EXPECT_EQ(codes(), "G2 R1 B3");
    EXPECT_EQ(tools.color(), QColor("#0000FF")) << "moving a colour is not picking it";

    // Released beside the colours, it stays where it was.
    view.press(red);
    view.wait(350);
    // Holds G2, which now stands here, and lets go 200 below, away from the swatches.
    view.move(red + QPoint(0, 200));
    view.release(red + QPoint(0, 200));
    EXPECT_EQ(codes(), "G2 R1 B3");
    press("G2");
    EXPECT_EQ(tools.color(), QColor("#00FF00"));
}

TEST_F(ColorViews, TheArrowKeysLeadThroughTheColors)
{
    show("panel");
    press("R1");
    view.pressKey(Qt::Key_Right);
    view.pressKey(Qt::Key_Right);
    view.pressKey(Qt::Key_Right);
    // The three steps have to end on B3, the last of the three colours, which Return then takes.
    view.pressKey(Qt::Key_Return);
    EXPECT_EQ(tools.color(), QColor("#0000FF"));
}

TEST_F(ColorViews, TheStripKeepsTheCurrentColorInSight)
{
    QList<PixelColor> many;
    for (int i = 0; i < 200; ++i)
        many += {QString("C%1").arg(i), hexOf(i + 1)};
    drawing.setColors(many);
    // Set before the strip exists, so the strip has to find the colour when it is built, not only
    // when the colour changes.
    tools.setColor(QColor(many[170].color));
    show("strip");
    // Wider than the scene, then narrow, then wide again, so the place must be kept both when
    // shrinking and when growing.
    for (const int width : {900, 360, 700}) {
        view.find("strip")->setWidth(width);
        view.picture(); // as when a window changes its size
        view.wait(50);
        // Not just visible but clear of both ends: at a width of 360 the centre has to lie between
        // 150 and 300.
        EXPECT_LT(view.centreOf(*view.button("C170")).x(), width - 60) << width;
        EXPECT_GT(view.centreOf(*view.button("C170")).x(), 150) << width;
        EXPECT_TRUE(view.button("C169") && view.button("C171")) << "its neighbours, " << width;
    }
}

TEST_F(ColorViews, HoldingAColorOfTheStripAlsoTakesTheBucket)
{
    show("strip");
    const QPoint green = view.centreOf(*view.button("G2"));
    view.press(green);
    // Checked while the colour is still held: the bucket comes from the holding, not from the
    // release.
    EXPECT_TRUE(view.waitUntil([&] { return tools.settings().tool == DrawingTool::bucket; }));
    view.release(green);
    EXPECT_EQ(tools.color(), QColor("#00FF00"));
}

TEST_F(ColorViews, TheCurrentColorIsInView)
{
    QList<PixelColor> colors;
    for (int i = 0; i < 200; ++i)
        colors += {"C" + QString::number(i), hexOf(i + 1)};
    drawing.setColors(colors);
    for (const char *name : {"strip", "panel"}) {
        const QQuickItem *place = view.find(name);
        // The number is the colour itself, and C0 has the colour 1, so 150 belongs to C149. It is
        // set before the view is shown; the loop then also jumps to 60 while the view is open.
        tools.setColor(QColor::fromRgb(150));
        show(name);
        for (const int color : {150, 60}) {
            tools.setColor(QColor::fromRgb(color));
            const QQuickItem *swatch = view.button("C" + QString::number(color - 1));
            EXPECT_TRUE(place->contains(place->mapFromScene(view.centreOf(*swatch)))) << name << " " << color;
        }
        // Both views have swatches with the same codes, so the first must be gone before the
        // second is searched.
        view.find(name)->setProperty("active", false);
    }
}

// A larger window has another place for the colours.
TEST_F(ColorViews, TheSheetOutlivesTheStrip)
{
    show("strip");
    press("Palette");
    // Unloads the strip that opened the sheet; the sheet must still be able to set the colour.
    view.find("strip")->setProperty("active", false);
    press("G2");
    EXPECT_TRUE(view.waitUntil([&] { return tools.color() == QColor("#00FF00"); }));
}

TEST_F(ColorViews, TheSheetFindsAColorByWhatIsWritten)
{
    show("strip");
    press("Palette");
    // The strip has a swatch for each code too. Hiding it leaves those of the sheet as the ones to
    // be found.
    view.find("strip")->setVisible(false);
    view.button("G2");
    // Typing goes straight into the search. After X, Backspace and B it holds B, and the 3 from
    // the sheet's own keys makes it B3.
    view.pressKey(Qt::Key_X);
    view.pressKey(Qt::Key_Backspace);
    view.pressKey(Qt::Key_B);
    press("Search by code");
    view.picture(); // gives the keys their places
    press("3");
    press("B3");
    EXPECT_TRUE(view.waitUntil([&] { return tools.color() == QColor("#0000FF"); }));

    // The Palette button belongs to the strip, which therefore has to be back for a moment to open
    // the sheet again.
    view.find("strip")->setVisible(true);
    press("Palette");
    view.find("strip")->setVisible(false);
    press("Clear the search"); // which the sheet has kept
    press("G2");
    EXPECT_TRUE(view.waitUntil([&] { return tools.color() == QColor("#00FF00"); }));
}

TEST_F(ColorViews, TheSheetPutsMarkedColorsFirst)
{
    show("strip");
    press("Palette");
    view.find("strip")->setVisible(false);
    press("Arrange the colours");
    press("B3");
    press("Move to the front");
    // Only the marked colour moves; the others keep their order behind it.
    EXPECT_EQ(codes(), "B3 R1 G2");
    EXPECT_EQ(tools.color(), QColor(Qt::black)) << "marking a colour is not picking it";
}

TEST_F(ColorViews, AnOwnColorJoinsThePaletteAndIsTaken)
{
    show("strip");
    press("Palette");
    view.find("strip")->setVisible(false);
    press("Add a colour of your own");
    press("OK"); // it starts with the current colour, black
    EXPECT_TRUE(view.waitUntil([&] { return tools.paintForQml()["code"] == "C01"; }));
    // The new colour goes to the end of the palette and gets the code C01.
    EXPECT_EQ(codes(), "R1 G2 B3 C01");
}

TEST_F(ColorViews, TheSheetFollowsItsHandle)
{
    show("strip");
    press("Palette");
    // Drags the handle by so many pixels, up if negative. The handle is named after what it will
    // do next, so the direction decides which name to look for. It moves in quarters, for -200 by
    // way of -50, -100 and -150, as a real drag would.
    const auto drag = [&](int way) {
        const QPoint handle = view.centreOf(*view.button(way < 0 ? "Larger" : "Smaller"));
        view.press(handle);
        for (int step = 1; step <= 4; ++step)
            view.move(handle + QPoint(0, way * step / 4));
        view.release(handle + QPoint(0, way));
    };
    drag(-200);
    EXPECT_LT(view.centreOf(*view.button("Smaller")).y(), 20);
    // Far enough down to close the sheet rather than just make it smaller.
    drag(550);
    view.wait(50);
    press("Palette"); // which only a closed sheet lets through
    // Opened again, it has its smaller size and not the full height it was dragged to.
    EXPECT_GT(view.centreOf(*view.button("Larger")).y(), 200);
}

TEST_F(ColorViews, TheFilterHoldsInEveryView)
{
    show("panel");
    press("Filter");
    press("Only colours on the canvas");
    // Read from the shared ColorFilter rather than from the panel, since the setting is not the
    // panel's own.
    EXPECT_TRUE(view.shared<ColorFilter>().settings().onlyUsed);
    press("Most used first");
    EXPECT_EQ(view.shared<ColorFilter>().settings().order, ColorOrder::usage);
    press("Reset");
    EXPECT_FALSE(view.shared<ColorFilter>().isActive());
}
