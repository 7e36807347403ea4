/*
 * Works the menu of the pattern editor the way a user does: a test opens a new or stored pattern,
 * picks entries by their labels, and then checks the names on the open layers, the messages or the
 * stored document. The fixture holds the editor program, so each test gets a fresh one. What is
 * set in the name and folder dialog is checked through saved(), which confirms the dialog and
 * reads the document back.
 */
#include "editor/support/TestEditor.h"

#include "components/layers/Layers.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"
#include "store/folders/LibraryFolders.h"
#include "support/Await.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class EditorMenuTest : public testing::Test {
protected:
    void openMenu() { program.press("Menu"); }
    void choose(const QString &entry)
    {
        openMenu();
        program.answer(entry);
        QTest::qWait(50);
    }
    // The names keep the order of controlsInLayers(), so one comparison covers the wording, the
    // order and the lack of further entries.
    std::string namesInLayers() const
    {
        QStringList names;
        for (QQuickItem *control : program.controlsInLayers())
            names << QAccessible::queryAccessibleInterface(control)->text(QAccessible::Name);
        return names.join(", ").toStdString();
    }
    /// Takes what is set in the dialog, and waits for what comes of it.
    PatternDocument saved()
    {
        program.answer("Apply and save");
        EXPECT_TRUE(program.shows("Saved"));
        return program.onlyStored();
    }

    TestEditor program{{1200, 800}};
};

} // namespace

TEST_F(EditorMenuTest, HasTheEntriesOfItsEditor)
{
    program.openNew();
    openMenu();
    EXPECT_EQ(namesInLayers(),
              "Save, Name and folder, Mark as finished, Colour statistics, Export, Open a pattern file, "
              "Open another pattern, More tools, Show the whole canvas, Add a reference picture, Canvas settings, "
              "Keyboard shortcuts, Show fewer tools, Clear the canvas, "
              "Leave the editor");
    program.closeLayers();
    // Basic mode has three entries in place of the single Export, and drops those for more tools,
    // the whole canvas, the reference picture and the canvas settings.
    program.control("Menu")->setProperty("mode", "basic");
    openMenu();
    EXPECT_EQ(namesInLayers(),
              "Save, Name and folder, Mark as finished, Colour statistics, Save as a pattern file, Export picture, "
              "Export pattern sheet, Open a pattern file, Open another pattern, "
              "Keyboard shortcuts, Show all tools, Clear the canvas, Leave the editor");
}

TEST_F(EditorMenuTest, ExportsWhatIsDrawnNow)
{
    program.openNew();
    // The dot is drawn but not saved, so Save must still be on offer after the export sheet has
    // opened.
    program.dot(3, 3);
    openMenu();
    program.answer("Export");
    program.answer("Export pattern sheet");
    EXPECT_TRUE(program.offers("Mirror the pattern"));
    EXPECT_FALSE(program.controlsNamed("Save").isEmpty()) << "there is something to save";
}

TEST_F(EditorMenuTest, SavesWithNameFolderAndStatus)
{
    const auto addFolder = [](Connection &connection) {
        LibraryFolder folder;
        folder.id = "a";
        folder.name = "Animals";
        saveFolder(connection, folder);
    };
    // The plus turns the lambda, which captures nothing, into a plain function pointer.
    await(program.shared<Database>().run(+addFolder));
    program.openNew();
    choose("Name and folder");
    // A single space replaces the whole name and counts as no name. The x typed later comes after
    // that space, so the stored name "x" also shows that blanks around a name are cut off.
    QTest::keySequence(&program.window(), QKeySequence::SelectAll);
    QTest::keyClick(&program.window(), Qt::Key_Space);
    program.answer("Apply and save");
    EXPECT_TRUE(program.shows("Give your pattern a name."));
    QTest::keyClick(&program.window(), Qt::Key_X);
    EXPECT_TRUE(program.hides("Give your pattern a name."));
    program.answer("Finished");
    program.answer("Change");
    ASSERT_TRUE(program.shows("Animals"));
    program.answer("Animals");
    program.answer("Save here");
    QTest::qWait(50);
    PatternDocument document = saved();
    EXPECT_EQ(document.name, "x");
    // The document keeps the id of the folder, not its name "Animals".
    EXPECT_EQ(document.category, "a");
    EXPECT_EQ(document.designStage, DesignStage::done);
    EXPECT_EQ(program.editor().title(), "x (8x8)");
    openMenu();
    EXPECT_TRUE(program.shows("Finished"));
    program.closeLayers();

    // Nothing else changes, so only these can make it worth saving.
    ASSERT_TRUE(program.hides("Saved"));
    // The message of the first save had to be gone by now, because saved() would take it for the
    // one of the second save.
    choose("Name and folder");
    program.answer("Draft");
    document = saved();
    EXPECT_EQ(document.designStage, DesignStage::draft);
    EXPECT_EQ(document.category, "a");
}

TEST_F(EditorMenuTest, KeepsPublishedPatternsFinished)
{
    PatternDocument document{.id = "rose", .name = "Rose", .width = 8, .height = 8};
    document.designStage = DesignStage::done;
    document.publishState = PublishState::reviewing;
    program.store(document);
    program.openStored("rose");
    choose("Name and folder");
    EXPECT_TRUE(program.shows("In review"));
    // Neither "Draft" nor "Finished" is in the list, so the status is fixed during the review;
    // "Change" belongs to the folder.
    EXPECT_EQ(namesInLayers(), "Change, Cancel, Apply and save") << "the status can be changed";
    EXPECT_EQ(saved().designStage, DesignStage::done);
}
