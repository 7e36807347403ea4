/*
 * Tests how the state of each document and folder here is compared with the stored list of the
 * cloud and sorted into lists of differences. The fixture has one document, the cat, and at most
 * one catalog entry for it, joined by the same sync id. found() turns the result into a short
 * text, so a table of cases can name what it expects.
 */
#include "sync/comparison/SyncComparison.h"
#include "store/schema/Schema.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/CloudCatalog.h"

#include <gtest/gtest.h>

namespace {

class SyncComparisonTest : public testing::Test {
protected:
    SyncComparisonTest()
    {
        createSchema(m_connection);
        // The cursor says that the cloud's list is known as a whole. Only then does a missing
        // entry mean that something was deleted there.
        setSyncMeta(m_connection, "cursor", "1");
    }

    void addDocument(const QString &type = "local")
    {
        m_connection.execute("INSERT INTO documents (id, name, width, height, created_at, updated_at, doc_type)"
                             " VALUES ('cat', 'Tom', 1, 1, 0, 0, ?)",
                             {type});
    }
    void addEntry(const QString &hash)
    {
        CloudCatalogEntry entry;
        // It has to equal the syncId of the stored state, or the entry would count as a work
        // unknown here.
        entry.syncId = "cat in the cloud";
        entry.contentHash = hash;
        entry.cloudRev = 4;
        storeCatalogEntry(m_connection, entry);
    }

    /// The lists that are not empty.
    QString found()
    {
        const SyncComparison all = compareWithCloud(m_connection);
        const std::pair<const char *, qsizetype> lists[] = {
            {"modified", all.localModified.size()},     {"new", all.localNew.size()},
            {"deletion", all.localDeletions.size()},    {"folder", all.folderChanges.size()},
            {"conflict", all.conflicts.size()},         {"cloud new", all.cloudNew.size()},
            {"cloud updated", all.cloudUpdated.size()}, {"cloud deleted", all.cloudDeleted.size()}};
        QStringList names;
        // A name comes once for each item, so a list of two gives it twice and an empty one leaves
        // no trace.
        for (const auto &[name, count] : lists)
            names += QStringList(count, name);
        return names.join(", ");
    }

    Connection m_connection{":memory:"};
};

} // namespace

TEST_F(SyncComparisonTest, SortsWhatDiffers)
{
    // Without a state this computer knows nothing of the work's syncing, and without a cloudHash
    // the catalog has no entry. A localRev of 1 is a change not yet sent, and a cloudHash other
    // than baseHash is a change in the cloud. So base "a", localRev 1 and cloud "b" give
    // "modified, cloud updated".
    const struct {
        const char *what;
        std::optional<SyncEntityState> state;
        std::optional<QString> cloudHash;
        const char *expected;
    } cases[] = {
        {"both agree", SyncEntityState{.cloudRev = 4, .baseHash = "a"}, "a", ""},
        {"drawn here", SyncEntityState{.cloudRev = 4, .localRev = 1, .baseHash = "a"}, "a", "modified"},
        {"drawn there", SyncEntityState{.cloudRev = 4, .baseHash = "a"}, "b", "cloud updated"},
        {"drawn there, base unknown", SyncEntityState{.cloudRev = 4}, "b", "cloud updated"},
        {"changed on both sides", SyncEntityState{.cloudRev = 4, .localRev = 1, .baseHash = "a"}, "b",
         "modified, cloud updated"},
        {"known as a conflict", SyncEntityState{.cloudRev = 4, .baseHash = "a", .state = SyncState::conflict}, "a",
         "conflict"},
        {"made here", SyncEntityState{.localRev = 1}, {}, "new"},
        {"unknown what the cloud has of it", SyncEntityState{.localRev = 1}, "a", "new, cloud updated"},
        {"kept from the cloud", SyncEntityState{.state = SyncState::synced}, {}, ""},
        {"made there", {}, "a", "cloud new"},
        {"deleted there", SyncEntityState{.cloudRev = 4, .baseHash = "a"}, {}, "cloud deleted"},
        {"deleted there, drawn here", SyncEntityState{.cloudRev = 4, .localRev = 1, .baseHash = "a"}, {}, "conflict"},
    };
    addDocument();
    for (const auto &[what, known, cloudHash, expected] : cases) {
        // Both tables are emptied so that no case sees the rows of the one before. The document
        // itself stays for all of them.
        m_connection.execute("DELETE FROM sync_entity_state");
        m_connection.execute("DELETE FROM sync_cloud_catalog");
        if (known) {
            SyncEntityState state = *known;
            state.entityId = "cat";
            state.syncId = "cat in the cloud";
            storeSyncState(m_connection, state);
        }
        if (cloudHash)
            addEntry(*cloudHash);
        EXPECT_EQ(found(), expected) << what;
    }
    // The last one again, but nobody knows the whole list of the cloud.
    removeSyncMeta(m_connection, {"cursor"});
    // Without the cursor the missing entry proves no deletion, so the conflict of the last case
    // shrinks to a local change.
    EXPECT_EQ(found(), "modified");
}

TEST_F(SyncComparisonTest, ListsDeletionsAndFoldersOnce)
{
    addDocument("cloud");
    // ensureSyncState gives the cat the id of the catalog entry, and revision 4 with hash "a"
    // agrees with that entry, so nothing differs.
    markSynced(m_connection, SyncEntity::document,
               ensureSyncState(m_connection, SyncEntity::document, "cat", "cat in the cloud").entityId, 4, "a", 3);
    addEntry("a");
    EXPECT_EQ(found(), "") << "a placeholder has nothing to send";
    recordRemoval(m_connection, SyncEntity::document, "cat");
    m_connection.execute("DELETE FROM documents");
    EXPECT_EQ(found(), "deletion");
    // The deletion still leads to its catalog entry, although the document's row is gone.
    EXPECT_EQ(compareWithCloud(m_connection).localDeletions[0].cloud->contentHash, "a");

    m_connection.execute("INSERT INTO categories (id, name) VALUES ('pets', 'Pets')");
    markPending(m_connection, SyncEntity::folder, "pets");
    markPending(m_connection, SyncEntity::folder, "gone");
    // This folder has been in the cloud before its removal, so there is a deletion to send. It has
    // no row in categories, and must still come up only once.
    markSynced(m_connection, SyncEntity::folder, "gone", 1, "", 1);
    recordRemoval(m_connection, SyncEntity::folder, "gone");
    const QList<FolderChange> folders = compareWithCloud(m_connection).folderChanges;
    ASSERT_EQ(folders.size(), 2);
    EXPECT_EQ(folders[0].name, "Pets");
    // The folder that was never synced comes first as new, then the removed one.
    EXPECT_TRUE(folders[0].isNew && folders[1].isDeleted);
}
