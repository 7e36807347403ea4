/*
 * Follows the sync states of documents through marking, sending, answers, errors, conflicts and
 * removal. A state counts local changes in localRev, and an answer from the server names the
 * localRev that it is for, so later changes are not taken for sent. Removal replaces a state by a
 * tombstone if the server may have the document. The tests work on the tables directly, without a
 * server.
 */
#include "store/sync/SyncEntityStates.h"
#include "store/schema/Schema.h"
#include "store/sync/SentVersions.h"

#include <gtest/gtest.h>

namespace {

constexpr auto document = SyncEntity::document;

class SyncEntityStatesTest : public testing::Test {
protected:
    SyncEntityStatesTest() { createSchema(m_connection); }

    // Writes the row by plain SQL, so that the document exists without a sync state.
    void addDocument(const QString &id, const QString &type)
    {
        m_connection.execute("INSERT INTO documents (id, name, width, height, created_at, updated_at, doc_type)"
                             " VALUES (?, '', 1, 1, 0, 0, ?)",
                             {id, type});
    }

    Connection m_connection{":memory:"};
};

} // namespace

TEST_F(SyncEntityStatesTest, FollowADocumentFromItsFirstChangeToTheServer)
{
    markPending(m_connection, document, "cat");
    markPending(m_connection, document, "cat");
    SyncEntityState state = *syncState(m_connection, document, "cat");
    EXPECT_EQ(state.state, SyncState::pending);
    EXPECT_EQ(state.localRev, 2);
    EXPECT_FALSE(state.syncId.isEmpty());

    // It changed again while its second revision was on the way.
    markPending(m_connection, document, "cat");
    // The answer is for revision 2 while the local count stands at 3, so the document stays
    // pending. Only the answer for 3 below settles it.
    markSynced(m_connection, document, "cat", 7, "hash", 2);
    state = *syncStateBySyncId(m_connection, document, state.syncId);
    EXPECT_EQ(state.state, SyncState::pending);
    EXPECT_TRUE(state.hasLocalChanges());

    markSynced(m_connection, document, "cat", 8, "hash", 3);
    state = *syncState(m_connection, document, "cat");
    EXPECT_EQ(state.state, SyncState::synced);
    EXPECT_EQ(state.cloudRev, 8);
    EXPECT_EQ(state.baseHash, "hash");

    const QString oldSyncId = state.syncId;
    // The server is to take it for a document it has not seen: a new sync id, no cloud revision
    // and no base hash.
    restartAsNewUpload(m_connection, "cat");
    state = *syncState(m_connection, document, "cat");
    EXPECT_NE(state.syncId, oldSyncId);
    EXPECT_EQ(state.cloudRev, 0);
    EXPECT_EQ(state.baseHash, std::nullopt);
    EXPECT_TRUE(state.hasLocalChanges());
}

TEST_F(SyncEntityStatesTest, SendAgainAfterAnErrorButNotInAConflict)
{
    for (const char *id : {"refused", "conflicting", "sent"})
        markPending(m_connection, document, id);
    markError(m_connection, "refused", "TOO_LARGE");
    markConflict(m_connection, "conflicting", "their hash", 4, {});
    // A change during a conflict is counted, from 1 to 2, but must not turn the state back to
    // pending, or the conflict would be passed over by the next upload.
    markPending(m_connection, document, "conflicting");
    markSynced(m_connection, document, "sent", 1, "hash", 1);

    const auto pending = pendingDocumentStates(m_connection);
    // An error leaves the document pending, with the reason kept beside it; the conflicting and
    // the sent one are not in the list.
    ASSERT_EQ(pending.size(), 1);
    EXPECT_EQ(pending[0].entityId, "refused");
    EXPECT_EQ(pending[0].lastError, "TOO_LARGE");
    const SyncEntityState conflict = *syncState(m_connection, document, "conflicting");
    EXPECT_EQ(conflict.state, SyncState::conflict);
    EXPECT_EQ(conflict.localRev, 2);
    EXPECT_EQ(conflict.baseHash, "their hash");
}

TEST_F(SyncEntityStatesTest, EnrolWhatNoExchangeHasSeen)
{
    for (const char *id : {"new", "untouched", "synced"})
        addDocument(id, "local");
    addDocument("placeholder", "cloud");
    ensureSyncState(m_connection, document, "untouched", "its sync id");
    markPending(m_connection, document, "synced");
    markSynced(m_connection, document, "synced", 1, "hash", 1);

    // The second call must find nothing left to do, so the counts stay at 1. The untouched one has
    // a state already and keeps its sync id; the synced one and the placeholder are passed over.
    enrollUnsynced(m_connection, document);
    enrollUnsynced(m_connection, document);
    QStringList pending;
    for (const SyncEntityState &state : pendingDocumentStates(m_connection))
        pending += state.entityId + ' ' + QString::number(state.localRev);
    pending.sort();
    EXPECT_EQ(pending, QStringList({"new 1", "untouched 1"}));
    EXPECT_EQ(syncState(m_connection, document, "untouched")->syncId, "its sync id");
}

TEST_F(SyncEntityStatesTest, NeverSendWhatOnlyTheServerHas)
{
    addDocument("placeholder", "cloud");
    markPending(m_connection, document, "placeholder");
    EXPECT_FALSE(syncState(m_connection, document, "placeholder"));

    // Stored directly, past the check in markPending that the lines above have shown. The list of
    // pending documents has to leave such a state out by itself.
    SyncEntityState old;
    old.entityId = "placeholder";
    old.localRev = 3;
    old.state = SyncState::pending;
    storeSyncState(m_connection, old);
    EXPECT_TRUE(pendingDocumentStates(m_connection).isEmpty());
}

TEST_F(SyncEntityStatesTest, TellTheServerOfDeletionsItCanKnow)
{
    markPending(m_connection, document, "never sent");
    markPending(m_connection, document, "sent");
    markSynced(m_connection, document, "sent", 5, "hash", 1);
    const QString syncId = syncState(m_connection, document, "sent")->syncId;
    markPending(m_connection, document, "unanswered");
    const QString unanswered = syncState(m_connection, document, "unanswered")->syncId;
    // Sent, but no answer has come. The upload may still have arrived, so a removal has to be
    // reported although no cloud revision is known.
    noteSent(m_connection, {unanswered, 1, "hash", "fingerprint"});
    for (const char *id : {"never sent", "sent", "without state", "unanswered"})
        recordRemoval(m_connection, document, id);

    EXPECT_TRUE(syncStates(m_connection, document).isEmpty());
    const auto tombstones = pendingTombstones(m_connection);
    // Those never sent or without a state leave no tombstone, as the server cannot know them.
    ASSERT_EQ(tombstones.size(), 2);
    EXPECT_EQ(tombstones[0].syncId, syncId);
    EXPECT_EQ(tombstones[0].localId, "sent");
    EXPECT_EQ(tombstones[0].cloudRev, 5);

    EXPECT_EQ(tombstones[1].syncId, unanswered) << "the server may have it";

    deleteTombstone(m_connection, document, syncId);
    EXPECT_EQ(pendingTombstones(m_connection).size(), 1);
}
