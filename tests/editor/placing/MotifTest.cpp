#include "api/session/AuthNotifier.h"
#include "beads/systems/ColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "editor/support/TestEditor.h"
#include "support/Await.h"

#include <gtest/gtest.h>

TEST(Motif, ArrivesAsItWasShownInTheBeadsOfTheDrawing)
{
    StandInServer server;
    server.accounts.add("mei", "secret").ledger = {{.amount = 10}};
    TestEditor editor({1280, 800}, server);
    ASSERT_TRUE(await(editor.shared<AuthNotifier>().login("mei", "secret")));
    const QList<PixelColor> beads = editor.shared<ColorSystems>().systemPalette("hama");
    QList<PixelColor> own = beads;
    for (PixelColor &color : own) // the codes of the drawing mean something else
        color.color = "#000000";
    editor.store({.id = "1", .name = "Rose", .width = 50, .height = 41, .colors = own, .beadBrandKey = "hama"});
    editor.openStored("1?hasChosenBeads=true");

    editor.shared<ToolBox>().setTool(DrawingTool::stampShape);
    editor.press("Motif gallery");
    editor.press("red cat");
    editor.press("spots");
    EXPECT_TRUE(editor.shows("4 colours of your beads"));
    editor.answer("Place");
    EXPECT_EQ(editor.toast(), "Move it where you want it, then put it down.");
    const FloatingCells floating = editor.drawing().selection().state().floating;
    // The distance adds the columns and the rows by which the two centres differ, so three leaves
    // room for rounding to whole cells.
    EXPECT_LE((floating.area().center() - editor.drawing().area().center()).manhattanLength(), 3);
    QSet<QString> codes;
    floating.cells.visit([&](int, int, CellColor cell) { codes += cell.storedValue()->text; });
    EXPECT_EQ(codes.size(), 4);
    const QList<PixelColor> joined = editor.drawing().colors().mid(own.size());
    // The new colours may only be appended: cells drawn before refer to the entries in front by
    // their codes.
    EXPECT_EQ(editor.drawing().colors().mid(0, own.size()), own);
    EXPECT_EQ(joined.size(), 4);
    for (const PixelColor &color : joined) {
        EXPECT_TRUE(codes.contains(color.code));
        // A code that joins is the code of the bead with two more characters, which keeps it apart
        // from the same code in the drawing. Without them, code and colour must be those of a bead
        // in the palette of the system.
        EXPECT_TRUE(beads.contains(PixelColor{color.code.chopped(2), color.color})) << color.code.toStdString();
    }
}

TEST(Motif, NoOtherOneIsShownWhileOneIsOnItsWay)
{
    StandInServer server;
    server.accounts.add("mei", "secret").ledger = {{.amount = 10}};
    TestEditor editor({1280, 800}, server);
    ASSERT_TRUE(await(editor.shared<AuthNotifier>().login("mei", "secret")));
    editor.openNew();
    editor.shared<ToolBox>().setTool(DrawingTool::stampShape);
    editor.press("Motif gallery");
    editor.press("red cat");
    // Looked up before placing starts, so that the second press needs no search by name in
    // between.
    QQuickItem *other = editor.control("spots"); // would stay open over the canvas, and take nothing
    editor.press(*editor.control("Place"));
    editor.press(*other);
    EXPECT_EQ(editor.toast(), "Move it where you want it, then put it down.");
    EXPECT_TRUE(editor.controlsInLayers().isEmpty());
}
