/*
 * Checks making, renaming, moving and deleting folders through the questions that the user
 * answers. Each test builds a small tree, runs an action and reads the folder index or the message
 * afterwards. A refused answer leaves the question open, so the next answer goes to the same one.
 */
#include "LibraryProgram.h"

namespace {

class FolderActionsTest : public testing::Test {
protected:
    LibraryProgram program;
};

} // namespace

TEST_F(FolderActionsTest, MakeAndRenameFoldersWithNamesOfTheirOwn)
{
    program.actions().createFolder("");
    program.write("");
    EXPECT_TRUE(program.shows("Give the folder a name."));
    program.write("Pets");
    EXPECT_EQ(program.toast(), "Folder created");
    const QString pets = program.folders().children("").first().id;

    program.actions().createFolder("");
    // Names in the same place are compared without regard to case, so "pets" clashes with Pets.
    // Birds is then typed into the question that is still open.
    program.write("pets");
    EXPECT_TRUE(program.shows("There is already a folder with this name here."));
    program.write("Birds");
    EXPECT_EQ(program.toast(), "Folder created");
    program.actions().editFolder(pets);
    // Differs from the old name only in case. A folder must not count as its own double, or this
    // would be refused.
    program.write("PETS");
    EXPECT_EQ(program.toast(), "Folder renamed");
    EXPECT_EQ(program.folders().folder(pets).name, "PETS");
}

TEST_F(FolderActionsTest, MoveAFolderAnywhereButIntoItself)
{
    const QString pets = program.addFolder("Pets");
    const QString cats = program.addFolder("Cats", pets);
    const QString birds = program.addFolder("Birds");
    program.actions().moveFolder(pets);
    // Choosing the folder that is being moved is refused with a message, but the choice goes on
    // and Birds can still be taken.
    program.answer("Pets");
    EXPECT_EQ(program.toast(), "The folder can't go there: not into itself, and not more than 8 levels deep.");
    program.answer("Birds");
    program.answer("Move here");
    EXPECT_EQ(program.toast(), "Moved");
    // Cats was not moved itself; it comes along because its parent did.
    EXPECT_EQ(program.folders().pathText(cats), "Birds / Pets / Cats");
}

TEST_F(FolderActionsTest, DeleteAFolderWithAllThatItTellsOf)
{
    const QString pets = program.addFolder("Pets");
    const QString cats = program.addFolder("Cats", pets);
    program.store("tom", cats);
    program.store("rose");
    program.shared<DocumentLibrary>().rememberFolder(cats);
    program.actions().removeFolder(pets);
    ASSERT_TRUE(QTest::qWaitFor([&] {
        return program.shows("Delete the folder “Pets”?\n\nWhat lies in it goes too: 1 folder · 1 pattern\n\n"
                             "This can't be undone.");
    }));
    // Arrives after the question has named 1 pattern. Only what the user was told of may be
    // deleted, so tom goes, while this one stays and moves to the top level, as its folder is
    // gone. With rose that makes 2 documents.
    program.store("late", cats); // from another computer
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "Folder deleted");
    EXPECT_TRUE(program.folders().children("").isEmpty());
    EXPECT_EQ(program.documentCount(), 2);
    EXPECT_EQ(program.stored("late").category, "");
    // The remembered folder was Cats, which went together with Pets, so the memory falls back to
    // the top level.
    EXPECT_EQ(program.shared<DocumentLibrary>().lastFolder(), "");
}
