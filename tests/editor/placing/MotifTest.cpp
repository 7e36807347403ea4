#include "api/session/AuthNotifier.h"
#include "canvas/tools/ToolBox.h"
#include "editor/support/TestEditor.h"
#include "support/Await.h"

#include <gtest/gtest.h>

TEST(Motif, FloatsInTheMiddleInTheColorsOfTheDocument)
{
    StandInServer server;
    server.accounts.add("mei", "secret").ledger = {{.amount = 10}};
    TestEditor editor({1280, 800}, server);
    ASSERT_TRUE(await(editor.shared<AuthNotifier>().login("mei", "secret")));
    const QList<PixelColor> own{{"own1", "#FF0000"}, {"own2", "#000000"}};
    editor.openNew({50, 41}, own);
    editor.shared<ToolBox>().setTool(DrawingTool::stampShape);
    editor.press("Motif gallery");
    editor.press("红色小猫");
    ASSERT_TRUE(editor.offers("斑点"));
    editor.press("Place");
    EXPECT_EQ(editor.toast(), "Move it where you want it, then put it down.");
    EXPECT_EQ(editor.drawing().colors(), own);
    const FloatingCells floating = editor.drawing().selection().state().floating;
    EXPECT_LE((floating.area().center() - editor.drawing().area().center()).manhattanLength(), 3);
    floating.cells.visit([&](int, int, CellColor cell) {
        EXPECT_TRUE(cell.storedValue() && cell.storedValue()->text.startsWith("own"));
    });
}
