#include "editor/support/TestEditor.h"

#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolBox.h"
#include "core/settings/Preferences.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

class CanvasSettings : public testing::Test {
protected:
    CanvasSettings() { editor.openNew({8, 8}, {{"R1", "#FF0000"}, {"B12", "#0000FF"}}); }

    void press(Qt::Key key, Qt::KeyboardModifiers modifiers)
    {
        QTest::keyClick(&editor.window(), key, modifiers);
        QTest::qWait(20);
    }
    /// How many colours a cell shows inside its borders.
    qsizetype colorsIn(QPoint cell)
    {
        const QImage picture = editor.picture();
        const QPoint middle = editor.placeOf(cell);
        QSet<QRgb> colors;
        for (int y = -10; y <= 10; ++y) {
            for (int x = -10; x <= 10; ++x)
                colors << picture.pixel(middle + QPoint(x, y));
        }
        return colors.size();
    }

    TestEditor editor{{1280, 800}};
};

} // namespace

TEST_F(CanvasSettings, KeysSwitchWhatIsShownAndItStays)
{
    const struct {
        Qt::Key key;
        Qt::KeyboardModifiers modifiers;
        bool CanvasDisplaySettings::*shown;
    } cases[] = {
        {Qt::Key_Semicolon, Qt::ControlModifier, &CanvasDisplaySettings::showRuler},
        {Qt::Key_C, Qt::ControlModifier | Qt::ShiftModifier, &CanvasDisplaySettings::showCenterLines},
        {Qt::Key_G, Qt::ControlModifier | Qt::ShiftModifier, &CanvasDisplaySettings::showSectionGrid},
        {Qt::Key_I, Qt::ControlModifier | Qt::ShiftModifier, &CanvasDisplaySettings::showCanvasInfo},
    };
    CanvasDisplay &display = editor.shared<CanvasDisplay>();
    for (const auto &[key, modifiers, shown] : cases) {
        const bool before = display.settings().*shown;
        press(key, modifiers);
        EXPECT_NE(display.settings().*shown, before) << key;
    }
    const CanvasDisplay next(editor.shared<Preferences>());
    for (const auto &[key, modifiers, shown] : cases)
        EXPECT_EQ(next.settings().*shown, display.settings().*shown) << key;
}

TEST_F(CanvasSettings, CellsShowTheirCodesWhereTheseFit)
{
    editor.dot(2, 2);
    EXPECT_EQ(colorsIn({2, 2}), 1);
    editor.shared<CanvasDisplay>().change({{"showColorCodes", true}});
    EXPECT_GT(colorsIn({2, 2}), 1);
    EXPECT_EQ(colorsIn({5, 5}), 1) << "an empty cell has none";
}

TEST_F(CanvasSettings, AGuidelineLiesWhereItWasAdded)
{
    press(Qt::Key_Apostrophe, Qt::ControlModifier | Qt::ShiftModifier);
    const QPoint below = editor.placeOf({2, 4});
    const QPoint above = editor.placeOf({2, 3});
    const QColor line = editor.picture().pixelColor((below + above) / 2);
    EXPECT_GT(line.blue(), line.red() + 60);
}

TEST_F(CanvasSettings, LettersTypedWithAltTakeAColor)
{
    editor.shared<ToolBox>().setColor(Qt::green);
    for (const Qt::Key key : {Qt::Key_B, Qt::Key_1, Qt::Key_2})
        QTest::keyPress(&editor.window(), key, Qt::AltModifier);
    QTest::keyRelease(&editor.window(), Qt::Key_Alt);
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.shared<ToolBox>().color() == QColor(Qt::blue); }));
}

TEST_F(CanvasSettings, ANewSizeOfTheCanvasIsSaved)
{
    editor.dot(1, 1);
    editor.drawing().resize({12, 6});
    editor.editor().save();
    ASSERT_TRUE(QTest::qWaitFor([&] { return editor.shows("Saved"); }));
    const PatternDocument stored = editor.onlyStored();
    EXPECT_EQ(QSize(stored.width, stored.height), QSize(12, 6));
}
