/*
 * Checks the tree that is built from a flat list of folders: how high it may grow, where folders
 * with a broken parent turn up, and which names it refuses. The folders bear their id as name, so
 * that expected lists can be written as ids. Nothing is stored; a FolderIndex is made from a list
 * and then only asked.
 */
#include "store/folders/FolderIndex.h"

#include <gtest/gtest.h>

namespace {

LibraryFolder folder(const QString &id, const QString &parentId, int order = 0)
{
    LibraryFolder folder;
    folder.id = folder.name = id;
    folder.order = order;
    folder.parentId = parentId;
    return folder.tidied();
}

QStringList idsOf(const QList<LibraryFolder> &folders)
{
    QStringList ids;
    for (const LibraryFolder &folder : folders)
        ids += folder.id;
    return ids;
}

} // namespace

TEST(FolderIndex, IsAtMostEightLevelsHigh)
{
    // 1 to 8 lie in each other; so do a, b and c.
    QList<LibraryFolder> folders{folder("a", ""), folder("b", "a"), folder("c", "b")};
    for (int level = 1; level <= 8; ++level)
        folders += folder(QString::number(level), level > 1 ? QString::number(level - 1) : "");
    const FolderIndex tree(folders);
    // A new folder in 7 would be on level 8, one in 8 on level 9.
    EXPECT_TRUE(tree.canAddTo("7"));
    EXPECT_FALSE(tree.canAddTo("8"));
    // a takes b and c along: in 5 they fill levels 6 to 8, in 6 the lowest would be on level 9.
    EXPECT_TRUE(tree.canMove("a", "5"));
    EXPECT_FALSE(tree.canMove("a", "6"));
    EXPECT_FALSE(tree.canMove("a", "a"));
    EXPECT_FALSE(tree.canMove("a", "c"));
    EXPECT_TRUE(tree.canMove("c", ""));
}

TEST(FolderIndex, LosesNoFolder)
{
    const FolderIndex tree({folder("up", "down"), folder("down", "up"), folder("hanging on them", "up"),
                            folder("orphan", "gone"), folder("own parent", "own parent"), folder("last", "", 2),
                            folder("first", "", 1), folder("child", "first")},
                           {{"first", 2}, {"child", 3}, {"gone", 7}});
    // Whoever hangs in a circle or on a missing parent is shown at the top. Those five have order
    // 0 and come before first (1) and last (2).
    EXPECT_EQ(idsOf(tree.children("")),
              QStringList({"down", "hanging on them", "orphan", "own parent", "up", "first", "last"}));
    EXPECT_EQ(idsOf(tree.path("up")), QStringList("up"));
    EXPECT_EQ(idsOf(tree.path("child")), QStringList({"first", "child"}));
    EXPECT_EQ(tree.subtree("first"), QStringList({"first", "child"}));
    // Its own 2 and the 3 of child.
    EXPECT_EQ(tree.documentCount("first"), 5);
}

TEST(FolderIndex, IsNotLedInCirclesByAFolderWithoutAnId)
{
    // The empty id also stands for the top, so this folder seems to be its own parent.
    const FolderIndex tree({folder("", ""), folder("cats", "")});
    EXPECT_EQ(tree.subtree(""), QStringList({"", "cats"}));
    EXPECT_EQ(idsOf(tree.path("cats")), QStringList("cats"));
}

TEST(FolderIndex, TellsWhatIsWrongWithAName)
{
    LibraryFolder cats = folder("1", "");
    cats.name = "cats ";
    const FolderIndex tree({cats, folder("2", "1")});
    // Spaces around a name and upper case do not make it another one. A renamed folder is not
    // compared with itself, and the same name may be used again inside another folder.
    struct {
        QString name, parentId, renamedId, problem;
    } const cases[] = {
        {"  ", "", "", "libraryFolderNameEmpty"},
        {' ' + QString(30, 'x') + ' ', "", "", ""},
        {QString(31, 'x'), "", "", "libraryFolderNameTooLong"},
        {"Cats", "", "", "libraryFolderNameDuplicate"},
        {"Cats", "", "1", ""},
        {"Cats", "1", "", ""},
    };
    for (const auto &[name, parentId, renamedId, problem] : cases)
        EXPECT_EQ(tree.nameProblem(name, parentId, renamedId), problem) << name.toStdString();
}
