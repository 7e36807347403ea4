/*
 * Drives a whole editor window through its menu and controls to check the view with fewer tools
 * against the one with all of them. Both views work on the same OpenDocument, Drawing and shared
 * ToolBox, so the tests switch back and forth and compare that state before and after. The later
 * tests leave the editor and follow what is saved, which runs through the shared Database; there
 * they make a save fail or hold it up on purpose.
 */
#include "beads/inventory/InventoryController.h"
#include "canvas/tools/ToolBox.h"
#include "components/layers/Layers.h"
#include "core/settings/Preferences.h"
#include "editor/support/TestEditor.h"
#include "patterns/colors/HexColor.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QSemaphore>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class BasicEditor : public testing::Test {
protected:
    // The pen is set before the document opens, because the tests expect it as the tool they start
    // from.
    BasicEditor()
    {
        editor.shared<ToolBox>().change({{"tool", "pen"}});
        editor.openNew();
    }

    // Switching goes through the menu as a user would do it; the wait lets the event loop run so
    // that the other view is there before a test looks for its controls.
    void change(const char *entry)
    {
        editor.click("Menu");
        editor.answer(entry);
        QTest::qWait(50);
    }
    void toBasic() { change("Show fewer tools"); }
    void toAdvanced() { change("Show all tools"); }
    // Told by what is on the window rather than by a setting: the Line tool has a control only
    // among all the tools.
    bool isBasic() const { return editor.controlsNamed("Line").isEmpty(); }
    DrawingTool tool() const { return editor.shared<ToolBox>().settings().tool; }

    TestEditor editor{{1280, 800}};
};

} // namespace

TEST_F(BasicEditor, ShowsTheSameDocumentAsItIs)
{
    CanvasSelection &selection = editor.drawing().selection();
    LayerPixels motif;
    motif.set(2, 2, 0xFF0000FF);
    QTest::keyClick(&editor.window(), Qt::Key_Apostrophe, Qt::ControlModifier | Qt::AltModifier); // a guideline
    struct {
        const char *what;
        std::function<void()> change;
        // The tool expected after switching to fewer tools. A tool that is missing there gives way
        // to the pen, while floating cells need the adjust tool, with which they can still be
        // placed.
        DrawingTool toolThen;
    } const cases[] = {
        {"a stroke", [] {}, DrawingTool::pen},
        {"another tool", [&] { editor.click("Line"); }, DrawingTool::pen},
        {"the AI",
         [&] {
             editor.shared<ToolBox>().change({{"tool", "ai"}});
         },
         DrawingTool::pen},
        {"a region",
         [&] {
             selection.chooseRegion({1, 1, 3, 3});
         },
         DrawingTool::pen},
        {"chosen cells", [&] { selection.chooseAll(); }, DrawingTool::pen},
        {"cells cut out",
         [&] {
             selection.chooseAll();
             selection.cutOut();
         },
         DrawingTool::adjust},
        {"cells brought along", [&] { selection.letFloat(motif); }, DrawingTool::adjust},
    };
    for (const auto &[what, changeDocument, toolThen] : cases) {
        SCOPED_TRACE(what);
        editor.dot(1, 1);
        changeDocument();
        // Taken after the change and before the switch, so that the comparisons below see only
        // what switching does. The address shows that the document was not opened anew.
        const OpenDocument *document = &editor.editor();
        const DrawnState drawn = DrawnState::of(editor.drawing());
        const SelectionState chosen = selection.state();

        toBasic();
        EXPECT_TRUE(isBasic());
        EXPECT_EQ(tool(), toolThen);
        toAdvanced();
        EXPECT_FALSE(isBasic());
        toBasic();
        EXPECT_EQ(&editor.editor(), document);
        EXPECT_EQ(DrawnState::of(editor.drawing()), drawn);
        EXPECT_EQ(selection.state(), chosen);
        EXPECT_FALSE(editor.controlsNamed("Column 4").isEmpty()) << "the guideline";

        editor.click("Pen"); // which is no place for cells that float
        if (selection.isPlaced())
            editor.answer("Discard");
        EXPECT_EQ(tool(), DrawingTool::pen);
        // Five steps are more than a case needs, so undo has to bear being called with nothing
        // left. The cell must end up empty, which also gives the next case a clean start.
        for (int step = 0; step < 5; ++step)
            editor.drawing().undo();
        EXPECT_EQ(editor.cell(1, 1), 0u);
        toAdvanced();
    }
}

TEST_F(BasicEditor, EndsWhatOnlyTheOtherEditorCanSet)
{
    editor.dot(1, 1);
    editor.drawing().selection().chooseRegion({4, 4, 2, 2});
    editor.shared<ToolBox>().change({{"symmetryMode", "both"}});
    toBasic();
    // Each leftover setting gets a control of its own here, which goes away once it has ended the
    // setting.
    for (const char *leftover : {"Draw everywhere again", "Left–right symmetry", "Top–bottom symmetry"}) {
        editor.click(leftover);
        EXPECT_TRUE(editor.controlsNamed(leftover).isEmpty());
    }
    // The dot lies outside the region chosen above, so it appears only if that region has ended.
    // With symmetry still on, it would be repeated in the opposite corner, (7, 7).
    editor.dot(0, 0);
    EXPECT_EQ(editor.cell(0, 0), 0xFFFF0000);
    EXPECT_EQ(editor.cell(7, 7), 0u);
}

// The view does not lie in the corner of the window there.
TEST_F(BasicEditor, ShowsFloatingCellsInTheirPlaceInEveryWindow)
{
    editor.dot(1, 1);
    editor.drawing().selection().chooseAll();
    editor.drawing().selection().cutOut();
    toBasic();
    // One upright and one wide window, so that the picture is laid out differently around the
    // canvas in each.
    for (const QSize size : {QSize(360, 640), QSize(900, 500)}) {
        editor.window().resize(size);
        QTest::qWait(50);
        EXPECT_EQ(editor.picture().pixel(editor.placeOf({1, 1})), 0xFFFF0000) << size.width();
        // The cell just above must not be red, or a picture shifted by one row would pass.
        EXPECT_NE(editor.picture().pixel(editor.placeOf({1, 0})), 0xFFFF0000) << size.width();
    }
}

TEST_F(BasicEditor, OpensWhereTheUserWorkedLast)
{
    toBasic();
    EXPECT_EQ(editor.shared<Preferences>().text("default_editor_open_mode"), "basic");
    editor.dot(1, 1);
    editor.click("Leave the editor");
    ASSERT_TRUE(editor.shows("Rose"));
    editor.click("Rose");
    // Opening takes a while, and the view can be judged only once the document is ready.
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.isOpen() && editor.editor().state() == OpenDocument::Ready; }));
    EXPECT_TRUE(isBasic());
}

TEST_F(BasicEditor, ShowsTheColorInUseWhenAPatternOpensAgain)
{
    InventoryController &inventory = editor.shared<InventoryController>();
    // Without this the active colours might not be there yet, and the document below takes its
    // colours from them.
    await(inventory.restoreActiveBrand());
    PatternDocument document{.id = "rose", .name = "Rose", .width = 8, .height = 8, .colors = inventory.activeColors()};
    std::ranges::reverse(document.colors); // as many as before it is there, but in another order
    ASSERT_GT(document.colors.size(), 200);
    // So far along the palette that its swatch is found only if the view has moved to it. A place
    // remembered from the old order would show another colour.
    const PixelColor last = document.colors[200];
    editor.store(document);
    toBasic();
    editor.shared<DocumentLibrary>().rememberColor("rose", colorOf(last));
    editor.shared<ToolBox>().setPaint(CellColor(last));
    editor.openStored("rose");
    EXPECT_EQ(editor.controlsNamed(last.code).size(), 1);
}

// Only what cannot be saved is worth a question.
TEST_F(BasicEditor, SavesByLeaving)
{
    toBasic();
    editor.dot(1, 1);
    // Runs one statement on the application's own database and waits for it. The plus turns the
    // lambda, which captures nothing, into a plain function pointer.
    const auto execute = [&](const QString &statement) {
        const auto run = [](Connection &connection, const QString &statement) { connection.execute(statement); };
        await(editor.shared<Database>().run(+run, statement));
    };
    // With its table renamed, the save has nowhere to write the layers and fails; renaming it back
    // lets the second attempt succeed.
    execute("ALTER TABLE layers RENAME TO away");
    {
        const ExpectedWarning warning("Failed to save document");
        editor.click("Leave the editor");
        EXPECT_TRUE(editor.shows("Save “Rose”?"));
    }
    editor.answer("Cancel");
    ASSERT_TRUE(editor.isOpen());
    execute("ALTER TABLE away RENAME TO layers");

    editor.click("Leave the editor");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !editor.isOpen(); }));
    // Cells are stored by the code of their colour, not by its value.
    EXPECT_EQ(editor.onlyStored().frames.first().layers.first().pixels.at(1, 1), "R1");
}

TEST_F(BasicEditor, TakesAlongWhatTheUserOpensWhileItStillSaves)
{
    toBasic();
    editor.dot(1, 1);
    // Starts at zero, so the job below blocks the database until the release, and the save has to
    // wait behind it. The job must therefore be queued before the editor is left. It holds only a
    // pointer, so the gate has to outlive it.
    QSemaphore gate;
    const auto wait = [](Connection &, QSemaphore *gate) { gate->acquire(); };
    const auto busy = editor.shared<Database>().run(+wait, &gate);
    editor.click("Leave the editor");
    editor.click("Canvas settings");
    EXPECT_FALSE(editor.controlsInLayers().isEmpty());
    gate.release();
    EXPECT_TRUE(QTest::qWaitFor([&] { return !editor.isOpen(); }));
    EXPECT_TRUE(editor.controlsInLayers().isEmpty()) << "it would change a document that is gone";
}
