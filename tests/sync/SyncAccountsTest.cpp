/*
 * Tests what becomes of sync ids, cloud revisions, pending changes and tombstones when several
 * accounts take turns with one local library. The fixture holds an in-memory database, and claim()
 * plays a whole sign-in on it: take the library, read the cloud's list, claim. The tests change
 * documents between such claims. Then they look at what is undecided, pending or deleted for
 * whoever has the library now.
 */
#include "sync/catalog/SyncAccounts.h"
#include "store/schema/Schema.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/CloudCatalog.h"

#include <gtest/gtest.h>

namespace {

constexpr auto document = SyncEntity::document;

class SyncAccountsTest : public testing::Test {
protected:
    // Members are initialised before this body runs, so the connection declared further down is
    // already open here.
    SyncAccountsTest() { createSchema(m_connection); }

    void addDocument(const QString &id, const QString &type = "local")
    {
        m_connection.execute("INSERT INTO documents (id, name, width, height, created_at, updated_at, doc_type)"
                             " VALUES (?, '', 1, 1, 0, 0, ?)",
                             {id, type});
    }
    /// Answers its sync id.
    QString addSynced(const QString &id)
    {
        // The document needs a sync state before it can count as synced, so it is marked as
        // pending first. The 3 is the cloud revision that later tests expect to find again.
        addDocument(id);
        markPending(m_connection, document, id);
        markSynced(m_connection, document, id, 3, "hash", 1);
        return syncState(m_connection, document, id)->syncId;
    }
    /// He signs in, and his whole list is read.
    void claim(const QString &user, const QStringList &syncIds = {})
    {
        // The claim comes last because it compares the library with the list read in between.
        // Without syncIds the loop adds nothing, and the list is finished as an empty one.
        takeLibrary(m_connection, user);
        // One mark joins the pages and the end of a reading.
        const qint64 mark = beginCatalog(m_connection, user);
        for (const QString &syncId : syncIds) {
            CloudCatalogEntry entry;
            entry.syncId = syncId;
            mergeCatalogPage(m_connection, {entry}, {}, mark);
        }
        finishCatalog(m_connection, mark);
        claimLibrary(m_connection, user);
    }

    void remove(const QString &id)
    {
        recordRemoval(m_connection, document, id);
        m_connection.execute("DELETE FROM documents WHERE id = ?", {id});
    }
    // A single pending document gives its bare id, and none gives an empty text.
    std::string pendingIds()
    {
        QStringList ids;
        for (const SyncEntityState &state : pendingDocumentStates(m_connection))
            ids += state.entityId;
        return ids.join(' ').toStdString();
    }

    // An in-memory database ends with its connection, and each test has its own fixture, so no
    // rows pass from one test to the next.
    Connection m_connection{":memory:"};
};

} // namespace

TEST_F(SyncAccountsTest, ComeBackToWhatTheyKnewOfTheirCloud)
{
    claim("Ann");
    const QString cat = addSynced("cat");
    const QString dog = addSynced("dog");
    remove("dog");
    // It stands for a work that is only in Ann's cloud, so it has to go when Bob takes over.
    addDocument("placeholder", "cloud");

    claim("Bob");
    EXPECT_TRUE(pendingTombstones(m_connection).isEmpty()) << "Ann's deletion is none of his";
    EXPECT_EQ(m_connection.value("SELECT group_concat(id) FROM documents"), "cat");
    EXPECT_NE(syncState(m_connection, document, "cat")->syncId, cat);
    EXPECT_EQ(undecidedDocuments(m_connection), 1);
    // With false the works found here stay out of his cloud. Enrolling what is unsynced must not
    // undo that answer, but a later change to the cat does make it pending.
    decideDocuments(m_connection, false);
    enrollUnsynced(m_connection, document);
    EXPECT_TRUE(pendingDocumentStates(m_connection).isEmpty());
    markPending(m_connection, document, "cat");
    EXPECT_EQ(pendingDocumentStates(m_connection).size(), 1);
    addDocument("Bob's");
    markPending(m_connection, document, "Bob's");

    // Her list still has both ids. So the cat gets back its old id and revision 3, and the
    // deletion of the dog, which was put aside during Bob's time, is pending again.
    claim("Ann", {cat, dog});
    const SyncEntityState state = *syncState(m_connection, document, "cat");
    EXPECT_EQ(state.syncId, cat);
    EXPECT_EQ(state.cloudRev, 3);
    EXPECT_TRUE(state.hasLocalChanges()) << "Bob has changed it";
    EXPECT_EQ(pendingDocumentStates(m_connection).size(), 1) << "his own stays out of her cloud";
    ASSERT_EQ(pendingTombstones(m_connection).size(), 1);
    EXPECT_EQ(pendingTombstones(m_connection)[0].syncId, dog);
    EXPECT_EQ(undecidedDocuments(m_connection), 0);
}

TEST_F(SyncAccountsTest, KeepWhatTheyDrawBeforeTheyAreConnected)
{
    claim("Ann");
    addSynced("cat");
    addSynced("bird");
    // Only taken, not claimed: Bob is signed in, but his cloud's list has not been read yet.
    takeLibrary(m_connection, "Bob");
    addDocument("dog");
    markPending(m_connection, document, "dog");
    remove("cat");
    EXPECT_TRUE(pendingTombstones(m_connection).isEmpty()) << "Bob cannot delete it in Ann's cloud";
    claim("Bob");
    // The cat is gone and the dog is his own, which leaves the bird to ask about. Refusing the
    // bird must not hold back the dog.
    EXPECT_EQ(undecidedDocuments(m_connection), 1);
    decideDocuments(m_connection, false);
    EXPECT_EQ(pendingIds(), "dog");
}

TEST_F(SyncAccountsTest, GetWhatAGuestDrawsAndDeletesBeforeTheySignIn)
{
    for (const QString next : {"Ann", "Bob"}) {
        SCOPED_TRACE(next.toStdString());
        claim("Ann");
        const QString cat = addSynced("cat of " + next);
        // From here on a guest draws the dog and deletes Ann's cat. Both acts belong to whoever
        // signs in next.
        leaveLibrary(m_connection, "Ann");
        addDocument("dog of " + next);
        markPending(m_connection, document, "dog of " + next);
        remove("cat of " + next);

        claim(next, {cat});
        EXPECT_EQ(undecidedDocuments(m_connection) > 0, next == "Bob") << "Ann knows all that is here";
        claim("Ann", {cat});
        // If Ann was next, the guest's deletion and drawing are hers: one tombstone and one
        // pending dog. If Bob was next, they went to him, and she finds neither.
        EXPECT_EQ(pendingTombstones(m_connection).size(), next == "Ann" ? 1 : 0);
        EXPECT_EQ(pendingIds(), next == "Ann" ? "dog of Ann" : "");
        decideDocuments(m_connection, false);
        // Without tombstones and with both revisions equal, nothing of the first round is counted
        // in the second.
        m_connection.execute("DELETE FROM sync_tombstone");
        m_connection.execute("UPDATE sync_entity_state SET synced_rev = local_rev");
    }
}

TEST_F(SyncAccountsTest, LeaveAlsoBeforeAnybodyLooksIntoTheirCloud)
{
    // There is no claim() in between, so leaving has to work for a library that was merely taken.
    takeLibrary(m_connection, "Ann");
    leaveLibrary(m_connection, "Ann");
    EXPECT_FALSE(hasLibrary(m_connection, "Ann")) << "another window would send her what a guest draws";
}

TEST_F(SyncAccountsTest, DecideThemselvesWhatTheirCloudsGet)
{
    addDocument("cat");
    claim("Ann");
    decideDocuments(m_connection, false);
    addSynced("dog");
    markConflict(m_connection, "dog", "another hash", 4, {});
    // It ends with Bob's claim, so it can run again from the same starting point.
    const auto expectAnnsDecisions = [&] {
        claim("Ann");
        EXPECT_FALSE(syncState(m_connection, document, "cat")->hasLocalChanges()) << "she keeps it out";
        EXPECT_EQ(syncState(m_connection, document, "dog")->state, SyncState::conflict) << "she has not chosen yet";
        claim("Bob");
    };
    claim("Bob");
    // Bob sends everything and changes both works. Neither may touch Ann's refusal of the cat or
    // her open conflict about the dog.
    decideDocuments(m_connection, true);
    markPending(m_connection, document, "cat");
    markPending(m_connection, document, "dog");
    expectAnnsDecisions();
    noteRestored(m_connection);
    expectAnnsDecisions();
}

TEST_F(SyncAccountsTest, RecogniseALibraryWithoutAnOwner)
{
    const QString cat = addSynced("cat");
    // The cat was synced, but nobody is noted as the owner. Bob's list does not have its id, so he
    // is asked about it. Ann's list does, so she gets it back without a question.
    claim("Bob", {"his"});
    EXPECT_EQ(undecidedDocuments(m_connection), 1);
    claim("Ann", {cat, "another"});
    EXPECT_EQ(syncState(m_connection, document, "cat")->syncId, cat);
    EXPECT_EQ(undecidedDocuments(m_connection), 0);

    removeSyncMeta(m_connection, {"user_uuid"}); // as a restored backup does
    claim("Ann", {cat});
    EXPECT_EQ(syncState(m_connection, document, "cat")->syncId, cat);

    // This time only a tombstone is left to recognise the library by.
    recordRemoval(m_connection, document, "cat");
    m_connection.execute("DELETE FROM documents");
    removeSyncMeta(m_connection, {"user_uuid"});
    claim("Ann", {cat});
    EXPECT_EQ(pendingTombstones(m_connection).size(), 1) << "her deletion still counts";
}

TEST_F(SyncAccountsTest, KeepTheirDeletionsWhenAnotherRestoresABackup)
{
    claim("Ann");
    const QString cat = addSynced("cat");
    const QString dog = addSynced("dog");
    const SyncEntityState stateInBackup = *syncState(m_connection, document, "cat");
    remove("dog");
    claim("Bob");
    // The state from Ann's time comes back while Bob has the library, and then the owner is
    // forgotten. The dog's tombstone is not in that state, so it has to come from what was kept
    // for Ann.
    storeSyncState(m_connection, stateInBackup);
    removeSyncMeta(m_connection, {"user_uuid"});
    claim("Ann", {cat, dog});
    ASSERT_EQ(pendingTombstones(m_connection).size(), 1);
    EXPECT_EQ(pendingTombstones(m_connection)[0].syncId, dog);
}

TEST_F(SyncAccountsTest, DoNotTakeTheWorksOfABackupForThoseOfTheirCloud)
{
    const QString cat = addSynced("cat");
    addSynced("dog"); // of somebody else
    claim("Bob", {"his"});
    // Finding the cat in her list must not vouch for the dog. Its revision falls back to 0, as for
    // a work that was never in her cloud.
    claim("Ann", {cat});
    EXPECT_EQ(syncState(m_connection, document, "cat")->cloudRev, 3);
    EXPECT_EQ(syncState(m_connection, document, "dog")->cloudRev, 0) << "it would count as deleted there";
}

TEST_F(SyncAccountsTest, ShareNoSyncIdSoThatNobodysAnswersCountForAnother)
{
    addDocument("cat");
    QSet<QString> syncIds;
    for (const QString user : {"Ann", "Bob", "Cid", "Ann"}) {
        claim(user);
        syncIds += syncState(m_connection, document, "cat")->syncId;
    }
    // Four claims give three ids, because Ann gets her first one again at the end.
    EXPECT_EQ(syncIds.size(), 3);
}

TEST_F(SyncAccountsTest, AskOnceWhetherTheWorksHereShallGoAlong)
{
    addDocument("cat");
    markPending(m_connection, document, "cat");
    const QString syncId = syncState(m_connection, document, "cat")->syncId;
    // The answer about the documents has to hold for folders too, so there is one to look at.
    m_connection.execute("INSERT INTO categories (id, name) VALUES ('folder', '')");
    claim("Ann");
    EXPECT_EQ(undecidedDocuments(m_connection), 1);
    EXPECT_EQ(syncState(m_connection, document, "cat")->syncId, syncId) << "a backup may know it by this";
    decideDocuments(m_connection, true);
    EXPECT_EQ(pendingDocumentStates(m_connection).size(), 1);
    EXPECT_TRUE(syncState(m_connection, SyncEntity::folder, "folder")->hasLocalChanges());
    claim("Ann");
    EXPECT_EQ(undecidedDocuments(m_connection), 0);
}
