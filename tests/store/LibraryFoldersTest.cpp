/*
 * Tests how folders are stored, changed and deleted, and what this does to the documents in them
 * and to the state kept for syncing. Each test starts with an empty database in memory and calls
 * the store's functions directly on its connection. Changes are made first, then the rows, the
 * revisions and the tree are read back. A change that is refused throws a Failure, whose text key
 * tells the reason.
 */
#include "store/folders/LibraryFolders.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/schema/Schema.h"
#include "store/sync/SyncEntityStates.h"

#include <gtest/gtest.h>

namespace {

// Left untidied on purpose of the tests that pass odd spaces or icons; saving has to put these
// right.
LibraryFolder folder(const QString &id, const std::optional<QString> &parentId, const QString &icon = "pets")
{
    LibraryFolder folder;
    folder.id = id;
    folder.name = id;
    folder.icon = icon;
    folder.parentId = parentId;
    return folder;
}

class LibraryFoldersTest : public testing::Test {
protected:
    LibraryFoldersTest() { createSchema(m_connection); }

    // SQLite gives each such connection a database of its own, which is gone when it closes.
    Connection m_connection{":memory:"};
};

} // namespace

TEST_F(LibraryFoldersTest, AreStoredInOrderAndMarkedWhenTheyChange)
{
    LibraryFolder cats = folder("cats", {});
    cats.order = 2;
    const LibraryFolder dogs = folder("dogs", " cats ", "no such icon");
    // dogs is saved twice without a change, which must not count as a second revision.
    for (const LibraryFolder &each : {cats, dogs, dogs})
        saveFolder(m_connection, each);

    // dogs comes first with order 0, before cats with 2. Its parent has lost the spaces, and the
    // unknown icon has become label.
    EXPECT_EQ(libraryFolders(m_connection), QList({folder("dogs", "cats", "label"), cats}));
    EXPECT_EQ(libraryFolder(m_connection, "cats"), cats);
    EXPECT_EQ(libraryFolder(m_connection, "birds"), std::nullopt);
    EXPECT_EQ(syncState(m_connection, SyncEntity::folder, "dogs")->localRev, 1);

    cats.name = "kittens";
    saveFolder(m_connection, cats);
    EXPECT_EQ(syncState(m_connection, SyncEntity::folder, "cats")->localRev, 2);
    // At the top again, in whatever way that is said.
    EXPECT_EQ(folder("cats", "  ").tidied(), folder("cats", {}));
}

TEST_F(LibraryFoldersTest, AreMadeRenamedAndMovedWithoutTouchingOthers)
{
    const QString pets = addFolder(m_connection, "", " Pets ");
    const QString cats = addFolder(m_connection, pets, "Cats");
    const QString dogs = addFolder(m_connection, pets, "Dogs");
    saveDocument(m_connection, {.id = "tom", .category = cats});
    // Without this the new folders would still count as changed, and the check that dogs was left
    // alone would say nothing.
    for (const QString &id : {pets, cats, dogs})
        markSynced(m_connection, SyncEntity::folder, id, 1, "", 1);

    renameFolder(m_connection, cats, "CATS");
    moveFolder(m_connection, cats, "");
    const LibraryFolder moved = *libraryFolder(m_connection, cats);
    EXPECT_EQ(moved.name, "CATS");
    EXPECT_EQ(moved.order, 1) << "the last one there";
    EXPECT_EQ(moved.parentId, std::nullopt);
    // Making, renaming and moving it count as one revision each.
    EXPECT_EQ(syncState(m_connection, SyncEntity::folder, cats)->localRev, 3);
    EXPECT_FALSE(syncState(m_connection, SyncEntity::folder, dogs)->hasLocalChanges());

    const FolderIndex tree = folderIndex(m_connection);
    EXPECT_EQ(tree.pathText(dogs), "Pets / Dogs");
    // A folder's count includes what lies deeper. tom went to the top along with cats, so pets has
    // nothing left.
    EXPECT_EQ(tree.documentCount(""), 1);
    EXPECT_EQ(tree.documentCount(pets), 0);

    // Gives the text key of the Failure that a change throws, or none if it goes through. Other
    // exceptions are not caught and fail the test.
    const auto refusal = [](const auto &change) -> QString {
        try {
            change();
        } catch (const Failure &failure) {
            return failure.textKey();
        }
        return "none";
    };
    EXPECT_EQ(refusal([&] { addFolder(m_connection, "", "pets"); }), "libraryFolderNameDuplicate");
    // cats lies beside Pets since it was moved, so the two names now clash.
    EXPECT_EQ(refusal([&] { renameFolder(m_connection, cats, "pets "); }), "libraryFolderNameDuplicate");
    EXPECT_EQ(refusal([&] { moveFolder(m_connection, pets, dogs); }), "libraryCannotMoveIntoSelf");
    EXPECT_EQ(refusal([&] { renameFolder(m_connection, "gone", "Birds"); }), "libraryFolderGone");
    EXPECT_EQ(refusal([&] { addFolder(m_connection, "gone", "Birds"); }), "libraryFolderGone");
    EXPECT_EQ(libraryFolders(m_connection).size(), 3);
}

TEST_F(LibraryFoldersTest, AreDeletedWithAllThatLiesInThem)
{
    // The last two lie in each other.
    for (const LibraryFolder &each : {folder("pets", {}), folder("cats", "pets"), folder("kittens", "cats"),
                                      folder("birds", {}), folder("up", "down"), folder("down", "up")})
        saveFolder(m_connection, each);
    // The ids tell the folder: "in " lies outside of all folders, "in kittens" two levels below
    // pets.
    for (const char *category : {"", "pets", "kittens", "birds"}) {
        const auto now = QDateTime::currentDateTime();
        saveDocument(m_connection,
                     {.id = QString("in ") + category, .createdAt = now, .updatedAt = now, .category = category});
    }
    markSynced(m_connection, SyncEntity::folder, "cats", 1, "", 1);
    markSynced(m_connection, SyncEntity::document, "in kittens", 1, "hash", 1);

    EXPECT_EQ(deleteFolderTree(m_connection, "pets"), QStringList({"pets", "cats", "kittens"}));
    EXPECT_EQ(deleteFolderTree(m_connection, "up"), QStringList("up")) << "the user sees them beside each other";
    // The empty id means the top, and deleting that must not empty the library.
    EXPECT_EQ(deleteFolderTree(m_connection, ""), QStringList());
    // down still names up as its parent, although up is gone.
    EXPECT_EQ(libraryFolders(m_connection), QList({folder("birds", {}), folder("down", "up")}));
    EXPECT_EQ(m_connection.value("SELECT group_concat(id) FROM documents"), "in ,in birds");
    // One for the folder cats and one for the document in kittens, the two that were marked as
    // synced. The other deleted ones leave no tombstone.
    EXPECT_EQ(pendingTombstones(m_connection).size(), 2);

    // Somebody still had it open, and saves it once more.
    const auto now = QDateTime::currentDateTime();
    saveDocument(m_connection, {.id = "late", .createdAt = now, .updatedAt = now.addDays(1), .category = "pets"});
    const auto listed = documentSummaries(m_connection);
    ASSERT_EQ(listed.size(), 3);
    // Its change lies a day ahead of the others, which puts it first in the list.
    EXPECT_EQ(listed[0].id, "late");
    EXPECT_EQ(listed[0].category, "") << "outside of all folders";
    EXPECT_EQ(std::ranges::count(listed, "birds", &DocumentSummary::category), 1);
}
