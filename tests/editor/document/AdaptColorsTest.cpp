/*
 * Checks what happens to a pattern whose colours are not among the beads the user has now. The
 * fixture stores a pattern with two frames and a custom colour system, but each test decides when
 * to switch to those beads: before opening, which brings a question first, or while drawing, which
 * brings a button. Afterwards the tests compare three things that can differ: the cells on the
 * canvas, the codes in the library and whether leaving asks to save.
 */
#include "editor/support/TestEditor.h"

#include "beads/inventory/InventoryController.h"
#include "canvas/tools/ToolBox.h"
#include "components/navigation/Router.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

// Close to the pure red and green of the stored pattern but not equal, so a cell shows by its
// colour alone whether it was adapted.
const QList<PixelColor> ownColors{{"Red", "#F01010"}, {"Green", "#10F010"}};

/// Patterns that somebody drew before he had the beads of today.
class AdaptColorsTest : public testing::Test {
protected:
    AdaptColorsTest()
    {
        CustomColorSystem system = newCustomColorSystem(ownColors, "My box");
        // A fixed id, because takeOwnBeads names the same system again and the adapted pattern is
        // expected to carry "custom:box".
        system.id = "box";
        await(program.shared<CustomColorSystems>().addCustomColorSystem(system));
        program.store(animated());
    }

    static PatternDocument animated()
    {
        PatternDocument document{.id = "rose", .name = "Rose", .width = 8, .height = 8};
        document.colors = {{"R1", "#FF0000"}, {"G2", "#00FF00"}};
        document.createdAt = document.updatedAt = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
        // The second layer and the second frame are there to show that adapting reaches beyond the
        // layer on which the editor opens.
        document.frames = {{.id = "f", .layers = {{.id = "low"}, {.id = "high", .zIndex = 1}}},
                           {.id = "g", .order = 1, .layers = {{.id = "l"}}}};
        document.frames[0].layers[0].pixels.set(1, 1, "R1");
        document.frames[1].layers[0].pixels.set(2, 2, "G2");
        return document;
    }
    void takeOwnBeads()
    {
        await(program.shared<InventoryController>().switchBrand(customBrand("box", "My box"), ownColors, {}));
    }
    void openStored()
    {
        program.open("/projects");
        router.push("editorDocument", {{"docId", "rose"}});
    }
    // Counts the pages above the one opened first: 0 is the project list, 1 the editor, and 2 the
    // editor with the question about the beads on top.
    bool waitForDepth(int depth)
    {
        return QTest::qWaitFor([&] { return router.pages()->depth() == depth; });
    }
    bool waitForDrawing()
    {
        // The order matters: the editor is asked for its state only once the question is gone and
        // a document is open.
        return waitForDepth(1)
            && QTest::qWaitFor([&] { return program.isOpen() && program.editor().state() == OpenDocument::Ready; });
    }
    std::string code(int frame, int x, int y)
    {
        // Reads the library, not the canvas, and just the lowest layer. The pattern must be
        // stored, as the result is used without a check.
        return program.stored("rose")->frames[frame].layers[0].pixels.at(x, y).toStdString();
    }

    TestEditor program{{1280, 900}};
    // Has to stay below the program, which is created first and hands out this router.
    Router &router = program.shared<Router>();
};

} // namespace

TEST_F(AdaptColorsTest, AsksOnceBeforeAnOldPatternOpens)
{
    takeOwnBeads();
    openStored();
    ASSERT_TRUE(waitForDepth(2));
    program.press("Back");
    // Going back from the question closes the editor beneath it too, without touching the stored
    // pattern.
    EXPECT_TRUE(waitForDepth(0)) << "the user is where he was";
    EXPECT_EQ(router.location(), "/projects");
    EXPECT_EQ(program.stored("rose")->revision, 1);
    EXPECT_EQ(code(0, 1, 1), "R1");

    openStored();
    ASSERT_TRUE(waitForDepth(2));
    program.press("Keep as it is");
    ASSERT_TRUE(waitForDrawing());
    EXPECT_EQ(program.cell(1, 1), 0xFFFF0000);
    program.editor().leave();
    EXPECT_TRUE(waitForDepth(0)) << "nothing is unsaved";
    EXPECT_EQ(program.stored("rose")->revision, 1);

    openStored();
    ASSERT_TRUE(waitForDepth(2));
    program.press("Use these colours");
    ASSERT_TRUE(waitForDrawing());
    EXPECT_EQ(program.cell(1, 1), 0xFFF01010);
    // The drawing is ready before the new codes need to be stored, so this waits for the second
    // revision.
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.stored("rose")->revision == 2; }));
    EXPECT_EQ(code(0, 1, 1), "Red");
    EXPECT_EQ(code(1, 2, 2), "Green") << "other frames as well";
    EXPECT_EQ(program.stored("rose")->beadBrandKey, "custom:box");
    EXPECT_FALSE(program.drawing().canUndo());

    program.editor().leave();
    ASSERT_TRUE(waitForDepth(0)) << "nothing is unsaved";
    openStored();
    // Succeeds only at depth 1, so a second question about the same beads would fail here.
    EXPECT_TRUE(waitForDrawing());
}

TEST_F(AdaptColorsTest, LosesNothingWhenTheLibraryCannotStoreIt)
{
    takeOwnBeads();
    openStored();
    ASSERT_TRUE(waitForDepth(2));
    const auto run = [](Connection &connection, const QString &statement) { connection.execute(statement); };
    // Refuses new rows in the documents table while reading goes on working, so the pattern opens
    // but cannot be stored.
    const QString refuse = "CREATE TRIGGER no BEFORE INSERT ON documents BEGIN SELECT RAISE(ABORT, 'no'); END";
    await(program.shared<Database>().run(+run, refuse));
    {
        const ExpectedWarning warning("Failed to save document");
        program.press("Use these colours");
        ASSERT_TRUE(waitForDrawing());
        EXPECT_EQ(program.toast(), "Your pattern could not be saved. Please try again.");
    }
    // The canvas has the new beads and the library still the old ones; that difference is why
    // leaving has to ask.
    EXPECT_EQ(program.cell(1, 1), 0xFFF01010);
    EXPECT_EQ(code(0, 1, 1), "R1");
    program.editor().leave();
    EXPECT_TRUE(program.shows("Save “Rose”?"));
}

TEST_F(AdaptColorsTest, TakesWhatIsDrawnAlong)
{
    openStored();
    ASSERT_TRUE(waitForDrawing());
    // Draws on the upper layer, so that the checks below cover its cells and the choice of the
    // active layer.
    program.drawing().setActiveLayerIndex(1);
    program.shared<ToolBox>().change({{"tool", "pen"}});
    program.shared<ToolBox>().setPaint({"G2", 0xFF00FF00});
    QTest::qWait(50);
    program.draw({3, 3}, {3, 3});
    EXPECT_FALSE(program.editor().hasOtherBeads());
    takeOwnBeads();
    // The same drawing counts as foreign as soon as the beads of the user change, without being
    // reopened.
    EXPECT_TRUE(program.editor().hasOtherBeads());
    program.press("Made with other beads than yours");
    ASSERT_TRUE(waitForDepth(2));
    program.press("Use these colours");
    ASSERT_TRUE(waitForDepth(1));
    EXPECT_EQ(program.toast(), "Your pattern now uses your beads");
    EXPECT_FALSE(program.editor().hasOtherBeads());
    EXPECT_EQ(program.drawing().activeLayerIndex(), 1);
    EXPECT_FALSE(program.drawing().canUndo()) << "the old beads are gone";
    EXPECT_EQ(program.shared<ToolBox>().paint(), CellColor(0xFF00FF00)) << "the colour in his hand stays";
    EXPECT_EQ(program.stored("rose")->frames[0].layers[1].pixels.at(3, 3), "Green");
    EXPECT_EQ(code(1, 2, 2), "Green");
    program.editor().leave();
    EXPECT_TRUE(waitForDepth(0));
}

TEST_F(AdaptColorsTest, LeavesANewCanvasToTheUserToSave)
{
    program.openNew();
    program.dot(1, 1);
    takeOwnBeads();
    program.press("Made with other beads than yours");
    ASSERT_TRUE(waitForDepth(2));
    program.press("Use these colours");
    EXPECT_EQ(program.toast(), "Your pattern now uses your beads");
    // The canvas changes although this pattern was never saved, and storing it remains the choice
    // of the user.
    EXPECT_EQ(program.cell(1, 1), 0xFFF01010);
    program.editor().leave();
    EXPECT_TRUE(program.shows("Save “Rose”?"));
}

TEST_F(AdaptColorsTest, KeepsACanvasThatHasGrown)
{
    openStored();
    ASSERT_TRUE(waitForDrawing());
    program.drawing().resize({12, 10});
    QTest::qWait(50);
    // The last cell of the enlarged canvas, outside the stored 8 by 8. Adapting the stored pattern
    // instead of the open one would lose it.
    program.dot(11, 9);
    takeOwnBeads();
    program.press("Made with other beads than yours");
    ASSERT_TRUE(waitForDepth(2));
    program.press("Use these colours");
    EXPECT_EQ(program.toast(), "Your pattern now uses your beads");
    EXPECT_EQ(program.drawing().size(), QSize(12, 10));
    EXPECT_EQ(program.stored("rose")->width, 12);
    EXPECT_EQ(code(0, 11, 9), "Red");
}
