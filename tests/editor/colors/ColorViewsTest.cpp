#include "canvas/drawing/Drawing.h"
#include "support/Await.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

namespace {

const QByteArray page = R"(
    import Tessellane.Canvas
    import Tessellane.Editor

    Item {
        LayerHost { z: 1 }
        Drawing { id: canvas; objectName: "drawing" }
        ColorPanel { objectName: "panel"; width: 224; height: parent.height - 100; drawing: canvas }
        ColorStrip { objectName: "strip"; width: parent.width; anchors.bottom: parent.bottom; drawing: canvas }
    })";

/// A document with colours from elsewhere, so that only they are shown.
class ColorViews : public testing::Test {
protected:
    ColorViews()
    {
        await(view.application.database.initialize());
        view.application.motion.setReduced(true);
        drawing.setColors({{"R1", "#FF0000"}, {"G2", "#00FF00"}, {"B3", "#0000FF"}});
    }

    QString codes() const
    {
        QStringList codes;
        for (const PixelColor &entry : drawing.colors())
            codes += entry.code;
        return codes.join(' ');
    }
    void press(const QString &text) { view.click(*view.button(text)); }

    TestView view{page, {700, 600}};
    ToolBox &tools = view.application.tools;
    Drawing &drawing = *view.root()->findChild<Drawing *>("drawing");
};

} // namespace

TEST_F(ColorViews, APressPicksAColorAndAHeldOneMoves)
{
    const QPoint red = view.centreOf(*view.button("R1"));
    const QPoint blue = view.centreOf(*view.button("B3"));
    press("B3");
    EXPECT_EQ(tools.color(), QColor("#0000FF"));

    view.press(red);
    view.wait(350);
    view.move(red + QPoint(20, 5));
    view.move(blue);
    view.release(blue);
    EXPECT_EQ(codes(), "G2 R1 B3");
    EXPECT_EQ(tools.color(), QColor("#0000FF")) << "moving a colour is not picking it";

    // Released beside the colours, it stays where it was.
    view.press(red);
    view.wait(350);
    view.move(red + QPoint(0, 200));
    view.release(red + QPoint(0, 200));
    EXPECT_EQ(codes(), "G2 R1 B3");
    press("G2");
    EXPECT_EQ(tools.color(), QColor("#00FF00"));
}

TEST_F(ColorViews, TheArrowKeysLeadThroughTheColors)
{
    press("R1");
    view.pressKey(Qt::Key_Right);
    view.pressKey(Qt::Key_Right);
    view.pressKey(Qt::Key_Right);
    view.pressKey(Qt::Key_Return);
    EXPECT_EQ(tools.color(), QColor("#0000FF"));
}

TEST_F(ColorViews, HoldingAColorOfTheStripAlsoTakesTheBucket)
{
    view.find("panel")->setVisible(false);
    const QPoint green = view.centreOf(*view.button("G2"));
    view.press(green);
    EXPECT_TRUE(view.waitUntil([&] { return tools.settings().tool == DrawingTool::bucket; }));
    view.release(green);
    EXPECT_EQ(tools.color(), QColor("#00FF00"));
}

TEST_F(ColorViews, TheSheetFindsAColorByWhatIsWritten)
{
    view.find("panel")->setVisible(false);
    press("Colours");
    view.find("strip")->setVisible(false);
    view.button("G2");
    view.pressKey(Qt::Key_X);
    view.pressKey(Qt::Key_Backspace);
    view.pressKey(Qt::Key_B);
    press("Search by code");
    press("3");
    view.keepPicture("sheet");
    press("B3");
    EXPECT_TRUE(view.waitUntil([&] { return tools.color() == QColor("#0000FF"); }));
}

TEST_F(ColorViews, TheSheetPutsMarkedColorsFirst)
{
    view.find("panel")->setVisible(false);
    press("Colours");
    view.find("strip")->setVisible(false);
    press("Arrange the colours");
    press("B3");
    press("Move to the front");
    EXPECT_EQ(codes(), "B3 R1 G2");
    EXPECT_EQ(tools.color(), QColor(Qt::black)) << "marking a colour is not picking it";
}

TEST_F(ColorViews, TheFilterHoldsInEveryView)
{
    press("Filter");
    press("Only colours on the canvas");
    EXPECT_TRUE(view.application.colorFilter.settings().onlyUsed);
    press("Most used first");
    EXPECT_EQ(view.application.colorFilter.settings().order, ColorOrder::usage);
    press("Reset");
    EXPECT_FALSE(view.application.colorFilter.isActive());
}
