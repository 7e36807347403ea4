#include "canvas/tools/ToolBox.h"
#include "editor/screen/EditorPanels.h"
#include "editor/support/TestEditor.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(CanvasKeys, LeadBackToTheCanvasAndDrawOnIt)
{
    for (const char *mode : {"basic", "advanced"}) {
        TestEditor editor({1280, 800});
        editor.shared<EditorPanels>().setOpenMode(mode);
        editor.openNew();
        editor.shared<ToolBox>().setColor(Qt::red);
        const auto press = [&](Qt::Key key) { QTest::keyClick(&editor.window(), key); };
        const auto comesBackWith = [&](Qt::Key key) {
            int steps = 0;
            do {
                press(key);
            } while (!qobject_cast<CanvasView *>(editor.window().activeFocusItem()) && ++steps < 100);
            return steps > 0 && steps < 100;
        };
        ASSERT_TRUE(comesBackWith(Qt::Key_Tab)) << mode;
        ASSERT_TRUE(comesBackWith(Qt::Key_Backtab)) << mode;

        const QPoint marked = editor.window().activeFocusItem()->property("hoveredCell").toPoint();
        press(Qt::Key_Space);
        press(Qt::Key_Up);
        press(Qt::Key_Left);
        press(Qt::Key_Return);
        EXPECT_EQ(editor.drawing().activeLayer()->pixels.count(), 2) << mode;
        EXPECT_EQ(editor.cell(marked.x(), marked.y()), 0xFFFF0000) << mode;
        EXPECT_EQ(editor.cell(marked.x() - 1, marked.y() - 1), 0xFFFF0000) << mode;
    }
}

TEST(CanvasKeys, AreTheCanvasAgainAfterAToolIsTakenOrEscape)
{
    TestEditor editor({1280, 800});
    editor.openNew();
    for (const Qt::Key key : {Qt::Key_B, Qt::Key_Escape}) {
        editor.shared<ToolBox>().setTool(DrawingTool::pen);
        QTest::qWait(20);
        editor.control("Place a dot")->forceActiveFocus(Qt::TabFocusReason); // which only the pen has
        QTest::keyClick(&editor.window(), key);
        EXPECT_TRUE(qobject_cast<CanvasView *>(editor.window().activeFocusItem())) << key;
    }
}
