/*
 * Tells the server which documents were deleted here, and forgets a deletion once it is settled.
 * The deletions go out in batches, and the answer is taken over in one transaction that also
 * yields the refused ones. If a whole batch is refused, its deletions are sent singly, so that one
 * bad item does not hold up the rest. A single deletion can also be pushed on its own; then a
 * refusal reaches the caller as a Failure.
 */
#include "PushDeletions.h"

#include "api/address/ApiPath.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/catalog/CloudCatalog.h"

/// Those of documents that the cloud still has in the revision that was deleted.
static QList<SyncTombstone> deletionsToPush(Connection &connection)
{
    // A document deleted here at revision 5 is chosen while the catalog lists 5, but not once it
    // lists 6: somebody has changed it since.
    return connection.list<SyncTombstone>(
        "SELECT tombstone.* FROM sync_tombstone AS tombstone JOIN sync_cloud_catalog AS entry USING (sync_id)"
        " WHERE entity_type = 'document' AND pushed = 0 AND entry.cloud_rev <= tombstone.cloud_rev");
}

static void forgetDeletion(Connection &connection, const QString &syncId)
{
    // Both must go together. If the catalog entry stayed without its tombstone, the document would
    // look new in the cloud and get a placeholder again.
    deleteTombstone(connection, SyncEntity::document, syncId);
    deleteCatalogEntry(connection, syncId);
}

/// Answers why the server refuses each of those that stay, by their sync ids.
static QHash<QString, QString> takeResults(Connection &connection, const QStringList &syncIds,
                                           const QJsonArray &results)
{
    QHash<QString, QString> refused;
    // All count as refused until the server says otherwise, so one that is missing in its answer
    // is not forgotten. If "a" and "b" were sent and only "a" is confirmed, "b" is returned with
    // DELETE_FAILED.
    for (const QString &syncId : syncIds)
        refused.insert(syncId, "DELETE_FAILED");
    for (const QJsonValue result : results) {
        const QString syncId = result["syncId"].toString();
        if (!refused.contains(syncId))
            continue;
        if (result["ok"] != true) {
            refused[syncId] = result["reason"].toString("DELETE_FAILED");
            continue;
        }
        forgetDeletion(connection, syncId);
        refused.remove(syncId);
    }
    return refused;
}

static QCoro::Task<QHash<QString, QString>> send(ExchangePtr exchange, QList<SyncTombstone> deletions)
{
    QJsonArray items;
    QStringList syncIds;
    for (const SyncTombstone &deletion : deletions) {
        QJsonObject item{{"syncId", deletion.syncId}};
        if (deletion.cloudRev > 0)
            item["baseRev"] = deletion.cloudRev;
        items += item;
        syncIds += deletion.syncId;
    }
    const QJsonObject answer = co_await exchange->post(ApiPath::syncDelete, {{"items", items}});
    co_return co_await exchange->change(takeResults, syncIds, answer["results"].toArray());
}

static QCoro::Task<> sendBatch(ExchangePtr exchange, QList<SyncTombstone> deletions)
{
    try {
        exchange->result.failed += int((co_await send(exchange, deletions)).size());
        co_return;
    } catch (const Failure &failure) {
        if (endsExchange(failure))
            throw;
        qInfo("Deletions were refused: %s", failure.what());
    }
    // This stands after the catch block because co_await is not allowed inside one. A single
    // deletion is counted as failed and goes no further, which ends the recursion.
    if (deletions.size() == 1)
        ++exchange->result.failed;
    for (qsizetype i = 0; deletions.size() > 1 && i < deletions.size(); ++i) {
        const QList<SyncTombstone> one{deletions[i]};
        co_await sendBatch(exchange, one);
    }
}

QCoro::Task<bool> pushDeletions(ExchangePtr exchange)
{
    constexpr qsizetype mostDeletions = 100;
    const QList<SyncTombstone> deletions = co_await exchange->read(deletionsToPush);
    for (qsizetype i = 0; i < deletions.size(); i += mostDeletions)
        co_await sendBatch(exchange, deletions.mid(i, mostDeletions));
    // Tells whether there was anything to send, even if all of it was refused.
    co_return !deletions.isEmpty();
}

QCoro::Task<> pushDeletion(ExchangePtr exchange, SyncTombstone deletion)
{
    const QList<SyncTombstone> one{deletion};
    const auto refused = co_await send(exchange, one);
    if (refused.isEmpty())
        co_return;
    // Somebody else may have deleted it.
    const QString reason = refused.value(deletion.syncId);
    if (co_await exchange->has(deletion.syncId))
        throw Failure("the server refuses: " + reason,
                      reason == "REV_CONFLICT" ? "syncChangedMeanwhile" : "syncRefused");
    // The server refused, but the cloud no longer has the document, so the deletion has reached
    // its aim.
    co_await exchange->change(forgetDeletion, deletion.syncId);
}
