/*
 * Joins the two sides of documents in two stages, so that a drawing is fetched only when it is
 * needed. Each listed entry is first tried with its settings alone, in one transaction. Only if
 * the joined document needs another drawing than the one here is the content fetched and stored in
 * a second transaction. Both stages compare the sides anew, since the user may have gone on
 * working in between.
 */
#include "JoinDocuments.h"

#include "store/sync/SyncEntityStates.h"
#include "sync/comparison/TwoSides.h"
#include "sync/documents/PlacedContent.h"
#include "sync/exchange/AtOnce.h"
#include "sync/exchange/CloudConflicts.h"

/// Nothing when there is nothing to join any more, or the user must choose.
static std::optional<TwoSides> sidesToJoin(Connection &connection, const QString &syncId, const QString &cloudHash)
{
    const auto state = syncStateBySyncId(connection, SyncEntity::document, syncId);
    const auto sides =
        state && state->hasLocalChanges() ? twoSides(connection, *state, cloudHash) : std::optional<TwoSides>();
    return sides && !sides->needChoice() ? sides : std::nullopt;
}

static void storeSettings(Connection &connection, const QString &id, const TwoSides &sides)
{
    const TwoSides::Parts joined = sides.joined();
    connection.update("documents",
                      {{"name", joined[DocumentPart::name]},
                       {"category", joined[DocumentPart::folder]},
                       {"design_stage", joined[DocumentPart::designStage]}},
                      "id = ?", {id});
    // If the name changed here and the folder in the cloud, the joined settings have both and
    // differ from the cloud's, so the document must be sent. If they equal the cloud's, there is
    // nothing to send for them.
    if (joined != sides.cloud)
        markPending(connection, SyncEntity::document, id);
    else if (joined != sides.here)
        markPendingForOthers(connection, SyncEntity::document, id);
}

/// Tells whether the cloud's drawing is wanted, too: then nothing is done yet.
static bool takeSettings(Connection &connection, const CloudCatalogEntry &entry)
{
    const auto sides = sidesToJoin(connection, entry.syncId, entry.contentHash);
    if (!sides)
        return false;
    if (sides->joined()[DocumentPart::drawing] != sides->here[DocumentPart::drawing])
        return true;
    // There is a state for sure: sidesToJoin() has found it in the same transaction.
    const SyncEntityState state = *syncStateBySyncId(connection, SyncEntity::document, entry.syncId);
    markSynced(connection, SyncEntity::document, state.entityId, entry.cloudRev, entry.contentHash, state.localRev);
    // Comes after markSynced(), which would otherwise have the last word over the pending mark set
    // in here.
    storeSettings(connection, state.entityId, *sides);
    return false;
}

static bool takeContent(Connection &connection, const CloudContent &content)
{
    const QString syncId = content.version.syncId;
    // The version is kept even if there turns out to be nothing to join: returning false does not
    // undo it.
    keepVersion(connection, content.version);
    const auto sides = sidesToJoin(connection, syncId, content.version.hash);
    if (!sides)
        return false;
    const SyncEntityState state = *syncStateBySyncId(connection, SyncEntity::document, syncId);
    replaceRevision(connection, content, state.localRev);
    storeSettings(connection, state.entityId, *sides);
    return true;
}

static QCoro::Task<> join(ExchangePtr exchange, CloudCatalogEntry entry)
{
    if (!co_await exchange->change(takeSettings, entry))
        co_return;
    try {
        const CloudContent content = co_await exchange->fetch(entry.syncId);
        // Adds 1 if the content was taken, otherwise 0. Other joins may raise the same counter
        // during the wait, but += reads it only after its right side is done, so no count is lost.
        exchange->result.downloaded += co_await exchange->change(takeContent, content);
    } catch (const Failure &failure) {
        if (endsExchange(failure))
            throw;
        qInfo("A document gets its other half later: %s", failure.what());
        ++exchange->result.failed;
    }
}

QCoro::Task<> joinDocuments(ExchangePtr exchange)
{
    const auto entries = co_await exchange->read(othersVersions);
    co_await atOnce<CloudCatalogEntry>(entries,
                                       [exchange](const CloudCatalogEntry &entry) { return join(exchange, entry); });
}
