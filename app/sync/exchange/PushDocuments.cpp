/*
 * Sends documents that changed here to the cloud and records what the server made of each. The ids
 * from documentsToPush are split by sendAll into batches that run through atOnce; sendBatch turns
 * each id into an item and hands groups of them to send. What goes out is noted in the database
 * before the request, and takeResults stores the answers after it. The batches share the counters
 * in the exchange's result and one list of unseen ids. That list decides whether conflicts are
 * looked at afterwards and, in pushDocuments, whether a second round follows.
 */
#include "PushDocuments.h"

#include "api/address/ApiPath.h"
#include "api/client/FormData.h"
#include "core/tasks/InBackground.h"
#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/catalog/CloudCatalog.h"
#include "sync/exchange/AtOnce.h"
#include "sync/exchange/CloudConflicts.h"
#include "sync/exchange/JoinDocuments.h"
#include "sync/exchange/PushItem.h"

// Large requests need long, and what is refused with them must go once more.
static constexpr qsizetype mostDocuments = 10;
static constexpr qint64 mostBytes = 2 * 1024 * 1024;

/// Those that fail again and again come last, so that they hold up no others. What differs in the cloud is a conflict.
static QStringList documentsToPush(Connection &connection)
{
    // Two lists keep the order of the pending states within each group. With ids A, B and C
    // pending and A in state error, the answer is B, C, A.
    QStringList documents;
    QStringList refused;
    for (const SyncEntityState &state : pendingDocumentStates(connection)) {
        // A document goes out if the catalogue does not know it, or if the cloud still has the
        // version that the work here is based on. With baseHash "a" and "b" in the catalogue it is
        // left out, as sending would meet a conflict.
        const auto entry = catalogEntry(connection, state.syncId);
        if (!entry || entry->contentHash == state.baseHash)
            (state.state == SyncState::error ? refused : documents) += state.entityId;
    }
    return documents + refused;
}

static std::optional<PushSource> readSource(Connection &connection, const QString &documentId)
{
    const auto state = syncState(connection, SyncEntity::document, documentId);
    const auto document = loadDocument(connection, documentId);
    // Time has passed since the ids were listed, so all is read afresh. A state without a document
    // to send is removed, or it would stay pending and come up in each run. The caller gets
    // nothing, which does not count as a failure.
    if (!state || !document || document->docType == "cloud") {
        deleteSyncState(connection, SyncEntity::document, documentId);
        return std::nullopt;
    }
    // The category serves as the id of the folder here. A folder without a sync state has no id in
    // the cloud yet, and the document then goes without one.
    const auto folder = syncState(connection, SyncEntity::folder, document->category);
    return PushSource{*state, *document, folder ? std::optional(folder->syncId) : std::nullopt};
}

static void noteRefusal(Connection &connection, const QString &documentId, const QString &reason)
{
    if (syncState(connection, SyncEntity::document, documentId)) // else it was deleted meanwhile
        markError(connection, documentId, reason);
}

static QCoro::Task<> refuse(ExchangePtr exchange, QString documentId, QString reason)
{
    // Counted even if the document is gone by now and noteRefusal has nothing to mark.
    ++exchange->result.failed;
    co_await exchange->change(noteRefusal, documentId, reason);
}

static QCoro::Task<std::optional<PushItem>> prepare(ExchangePtr exchange, QString documentId)
{
    // Kept outside the try block because C++ allows no co_await in a catch handler, and refuse has
    // to be awaited.
    QString reason;
    try {
        const auto source = co_await exchange->change(readSource, documentId);
        if (!source)
            co_return std::nullopt;
        PushItem item = co_await inBackground([source] { return makePushItem(*source); });
        // The content goes first, since the item refers to it by the hash that the upload answers.
        // Afterwards the bytes are dropped, so that they do not stay in memory while the batch
        // fills up.
        if (!item.largeContent.isEmpty()) {
            const QList<FormPart> form{{"file", item.largeContent, item.sent.syncId + ".json"}};
            item.json["blobHash"] = (co_await exchange->upload(ApiPath::syncBlob, form))["hash"];
            item.largeContent.clear();
        }
        co_return item;
    } catch (const Failure &failure) {
        // Such a failure concerns the whole exchange and goes up to the caller. Any other is noted
        // for this document alone, and the rest of the batch goes on.
        if (endsExchange(failure))
            throw;
        reason = failure.textKey();
    }
    co_await refuse(exchange, documentId, reason);
    co_return std::nullopt;
}

/// Somebody has deleted the document. If it was sent before, and no answer came, he saw what is here, unless the user
/// has drawn since.
static void settleDeleted(Connection &connection, const SyncEntityState &state, const QString &hash, bool wasSent)
{
    // Looks for the version that the server names, which need not be the one just sent. Only if it
    // went out from here at the present localRev is the work removed here, too. If it was sent at
    // revision 7 and the state is now at 8, the work is uploaded as a new one.
    const auto sent = sentVersion(connection, state.syncId, hash);
    if (!wasSent || !sent || sent->localRev != state.localRev) {
        restartAsNewUpload(connection, state.entityId);
        return;
    }
    removeDocument(connection, state.entityId);
    deleteSyncState(connection, SyncEntity::document, state.entityId);
    forgetSent(connection, state.syncId);
}

namespace {

struct PushCounts {
    int pushed = 0;
    int failed = 0;
    /// The documents of which the cloud has a version that nobody has looked at.
    QStringList unseen;
};

} // namespace

static void takeResult(Connection &connection, const PushItem &item, const QJsonObject &answer, PushCounts &counts)
{
    const auto result = readRecord<PushResult>(answer);
    const auto state = syncStateBySyncId(connection, SyncEntity::document, item.sent.syncId);
    // Starts from what is known here; the server adds only its revision and hash.
    CloudCatalogEntry entry = item.entry;
    if (result.ok) {
        entry.cloudRev = result.rev;
        entry.contentHash = result.contentHash;
        noteCloudVersion(connection, entry);
        // Kept once more under the server's hash, as noteAllSent could only use the one computed
        // here.
        KnownVersion version = item.version;
        version.hash = result.contentHash;
        keepVersion(connection, version);
        // Hands over the revision that was sent, not the present one, which may have grown while
        // the request was under way. Otherwise drawing done in that time would pass for synced.
        if (state)
            markSynced(connection, SyncEntity::document, state->entityId, result.rev, result.contentHash,
                       item.sent.localRev);
        else // Deleted meanwhile: the server refuses that for any revision but the last.
            connection.execute("UPDATE sync_tombstone SET cloud_rev = ? WHERE entity_type = 'document' AND sync_id = ?",
                               {result.rev, item.sent.syncId});
        ++counts.pushed;
    } else if (result.reason == "REV_CONFLICT" && answer["server"].isObject()) {
        const auto server = readRecord<ServerVersion>(answer["server"].toObject());
        counts.unseen += *entry.localDocId;
        // Revision 0 is treated like a deleted document. The id is in the unseen list already, so
        // the caller still takes a second look.
        if (server.deleted || server.rev == 0) {
            if (state)
                settleDeleted(connection, *state, server.contentHash, item.wasSent);
            return;
        }
        // It may have gone back to an earlier one. What else it says is not known yet.
        entry = catalogEntry(connection, entry.syncId).value_or(entry);
        // The catalogue now has a hash other than baseHash, so documentsToPush leaves the document
        // out until the conflict is settled.
        entry.cloudRev = server.rev;
        entry.contentHash = server.contentHash;
        storeCatalogEntry(connection, entry);
    } else {
        if (state)
            markError(connection, state->entityId, result.reason.isEmpty() ? "SYNC_FAILED" : result.reason);
        ++counts.failed;
    }
}

static PushCounts takeResults(Connection &connection, const QList<PushItem> &items, const QJsonArray &results)
{
    PushCounts counts;
    for (const PushItem &item : items) {
        // Results are matched by sync id, so their order does not matter. An item that the server
        // does not mention is still passed on, with an empty object, and does not vanish
        // unnoticed.
        const auto isOfItem = [&](const QJsonValue &result) { return result["syncId"] == item.sent.syncId; };
        const auto result = std::ranges::find_if(results, isOfItem);
        takeResult(connection, item, result == results.end() ? QJsonObject() : (*result).toObject(), counts);
    }
    return counts;
}

static QList<PushItem> noteAllSent(Connection &connection, QList<PushItem> items)
{
    for (PushItem &item : items) {
        // Must be asked before noteSent, which records this very version; the other way round it
        // would be true for each item.
        item.wasSent = sentVersion(connection, item.sent.syncId, item.sent.hash).has_value();
        noteSent(connection, item.sent);
        keepVersion(connection, item.version);
    }
    return items;
}

/// Sends them together, and one by one if the server refuses that.
static QCoro::Task<> send(ExchangePtr exchange, QList<PushItem> items, std::shared_ptr<QStringList> unseen)
{
    QJsonArray contents;
    // Moves the JSON out of the items, so that it is not carried through the database calls. The
    // array keeps it in the same order, should the items have to go one by one.
    for (PushItem &item : items)
        contents += std::exchange(item.json, {});
    // Done before the request, so that a version whose answer gets lost can be recognised later.
    items = co_await exchange->change(noteAllSent, items);
    QString reason;
    try {
        const QJsonObject answer =
            co_await exchange->postLarge(ApiPath::syncPush, {{"deviceId", exchange->deviceId}, {"items", contents}});
        const PushCounts counts = co_await exchange->change(takeResults, items, answer["results"].toArray());
        exchange->result.pushed += counts.pushed;
        exchange->result.failed += counts.failed;
        *unseen += counts.unseen;
        co_return;
    } catch (const Failure &failure) {
        if (endsExchange(failure))
            throw;
        reason = failure.textKey();
    }
    // A single item cannot be split further, which ends the recursion.
    if (items.size() == 1) {
        co_await refuse(exchange, *items.first().entry.localDocId, reason);
        co_return;
    }
    // The JSON is put back by position, so items and contents must keep the same order. In this
    // second pass wasSent becomes true, because the first has already noted these versions.
    for (qsizetype i = 0; i < items.size(); ++i) {
        items[i].json = contents[i].toObject();
        const QList<PushItem> one{items[i]};
        co_await send(exchange, one, unseen);
    }
}

static QCoro::Task<> sendBatch(ExchangePtr exchange, QStringList documentIds, std::shared_ptr<QStringList> unseen)
{
    QList<PushItem> items;
    qint64 size = 0;
    for (const QString &id : documentIds) {
        if (const auto item = co_await prepare(exchange, id)) {
            items += *item;
            size += item->size;
        }
        // Stands outside the check for an item, so that a last document that could not be prepared
        // still lets the others go. The limit is tested after adding: three items of 900 KiB go
        // together, as 1800 KiB is still below 2048.
        if (!items.isEmpty() && (size >= mostBytes || id == documentIds.last())) {
            size = 0;
            co_await send(exchange, std::exchange(items, {}), unseen);
        }
    }
}

/// Answers the documents of which the cloud has another version.
static QCoro::Task<QStringList> sendAll(ExchangePtr exchange, QStringList documentIds)
{
    QList<QStringList> batches;
    // 23 ids give batches of 10, 10 and 3.
    for (qsizetype i = 0; i < documentIds.size(); i += mostDocuments)
        batches += documentIds.mid(i, mostDocuments);
    // Shared, because each batch appends to the same list while others may still be waiting for
    // their answers.
    const auto unseen = std::make_shared<QStringList>();
    co_await atOnce<QStringList>(batches, [=](const QStringList &batch) { return sendBatch(exchange, batch, unseen); });
    co_return *unseen;
}

QCoro::Task<> pushDocuments(ExchangePtr exchange)
{
    const QStringList unseen = co_await sendAll(exchange, co_await exchange->read(documentsToPush));
    if (unseen.isEmpty())
        co_return;
    // Somebody was faster. Or the answer to our own last version was lost, and the next one only needs its revision.
    co_await lookAtConflicts(exchange);
    co_await joinDocuments(exchange);
    QStringList free = co_await exchange->read(documentsToPush);
    // The second round takes only documents that met another version in the first and may be sent
    // now. Whatever meets one again counts as failed; there is no third round.
    free.removeIf([&](const QString &id) { return !unseen.contains(id); });
    exchange->result.failed += int((co_await sendAll(exchange, free)).size());
}

QCoro::Task<bool> pushDocument(ExchangePtr exchange, QString documentId)
{
    const QStringList unseen = co_await sendAll(exchange, {documentId});
    if (unseen.isEmpty() && exchange->result.pushed == 0)
        throw Failure("the server does not take the document", "syncRefused");
    if (unseen.isEmpty())
        co_return true;
    co_await lookAtConflicts(exchange); // it may be the same that has arrived twice
    const auto state = co_await exchange->read(syncState, SyncEntity::document, documentId);
    // A document that was removed because the cloud had deleted it has no state any more, and the
    // answer is false.
    co_return state && !state->hasLocalChanges();
}
