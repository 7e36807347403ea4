/*
 * Keeps documents and folders for each user and lets several devices bring theirs in line with
 * them. Pushing, deleting and restoring a document each take the next number from the user's
 * change counter, and the manifest lists what came after the number a device last saw. A rev for
 * each document tells whether a device knew the present version when it sent its own; if not, the
 * item is refused as a conflict. Deleted documents and folders stay in their maps with a mark,
 * which is what makes restoring possible. A large file is uploaded as a blob first, and a later
 * push names its hash.
 */
#include "Cloud.h"

#include <QCryptographicHash>
#include <QDateTime>

namespace standin {

static QString hashOf(const QByteArray &file)
{
    return QCryptographicHash::hash(file, QCryptographicHash::Sha256).toHex();
}

static QString timeText(qint64 time)
{
    return QDateTime::fromMSecsSinceEpoch(time, Qt::UTC).toString(Qt::ISODateWithMs);
}

// A hash that was set by hand goes before the one computed from the file.
QString UserCloud::Document::contentHash() const { return hash.isEmpty() ? hashOf(file) : hash; }

QList<QString> UserCloud::order() const
{
    QList<QString> ids = documents.keys();
    // The place is the change number of the first push, so documents stand in the order in which
    // they came, whatever happens to them later.
    std::ranges::sort(ids, {}, [&](const QString &id) { return documents[id].place; });
    return ids;
}

// The handlers registered here hold this object and the server by reference, so it must stay where
// it is while they can be called.
Cloud::Cloud(PathServer &server, Accounts &accounts)
    : m_accounts(accounts)
{
    answerReading(server);
    answerChanges(server);
    answerTrash(server);
}

static QJsonObject entry(const PathServer &server, const QString &syncId, const UserCloud::Document &document)
{
    QJsonObject entry{{"syncId", syncId},
                      {"title", document.title},
                      {"width", document.width},
                      {"height", document.height},
                      {"colorCount", document.colorCount},
                      {"sizeBytes", document.file.size()},
                      {"contentHash", document.contentHash()},
                      {"rev", document.rev},
                      {"updatedAt", timeText(document.changedAt)}};
    // A document that lies in no folder has no such field at all.
    if (!document.folderSyncId.isEmpty())
        entry["folderSyncId"] = document.folderSyncId;
    if (!document.preview.isEmpty())
        entry["previewUrl"] = server.address() + "/files/previews/works/" + syncId;
    return entry;
}

void Cloud::answerReading(PathServer &server)
{
    server.answer("GET /api/sync/status", [&](const Request &request) {
        const UserCloud &cloud = of(request);
        // The cursor is the latest change number. A device can pass it as "since" to the manifest
        // later.
        return QJsonObject{{"cursor", cloud.changes}, {"treeRev", cloud.treeRev}, {"schemaVersion", 1}};
    });
    server.answer("POST /api/sync/devices", [&](const Request &request) {
        of(request);
        if (request.text("deviceId").isEmpty())
            throw Refusal{400};
        return QJsonObject();
    });
    // Without "since" it lists everything; else what has changed after that number, in the order of the changes.
    server.answer("GET /api/sync/manifest", [&](const Request &request) {
        const UserCloud &cloud = of(request);
        const int since = request.number("since", 0);
        QList<QString> ids = cloud.order();
        ids.removeIf([&](const QString &id) {
            const UserCloud::Document &document = cloud.documents[id];
            // With "since" deleted documents stay in the list, for the device has to learn of
            // them: 7 keeps the changes from 8 on. A full listing leaves them out.
            return since > 0 ? document.change <= since : document.deletedAt > 0;
        });
        // Only in this order can the last entry of a page serve as the cursor for the next one.
        if (since > 0)
            std::ranges::sort(ids, {}, [&](const QString &id) { return cloud.documents[id].change; });
        const QList<QString> page =
            ids.mid(request.number("offset", 0), std::min(request.number("limit", 500), mostListed));
        // The ids are unique, so comparing the last ones tells whether the page reaches the end.
        // An offset beyond the end gives an empty page and no more to come.
        const bool hasMore = !page.isEmpty() && page.last() != ids.last();
        QJsonArray documents;
        QJsonArray deleted;
        for (const QString &id : page) {
            if (cloud.documents[id].deletedAt > 0)
                deleted += id;
            else
                documents += entry(server, id, cloud.documents[id]);
        }
        // An unfinished list of changes ends at its last entry: of the changes 8, 9 and 12, a
        // limit of 2 gives the cursor 9, and asking again since 9 brings 12. With the newest
        // number instead, 12 would be skipped. A full listing isn't in the order of changes, so it
        // goes on by offset and gets the newest number.
        const bool isUnfinished = since > 0 && hasMore;
        return QJsonObject{{"documents", documents},
                           {"deleted", deleted},
                           {"cursor", isUnfinished ? cloud.documents[page.last()].change : cloud.changes},
                           {"treeRev", cloud.treeRev},
                           {"hasMore", hasMore}};
    });
    server.answer("GET /api/sync/previews", [&](const Request &request) {
        const UserCloud &cloud = of(request);
        QJsonObject urls;
        for (const QString &id : request.query.queryItemValue("ids", QUrl::FullyDecoded).split(',')) {
            const QByteArray preview = cloud.documents.value(id).preview;
            // An unknown id gets null, just like a document without a preview.
            urls[id] = preview.isEmpty() ? QJsonValue() : server.address() + "/files/previews/works/" + id;
        }
        return QJsonObject{{"urls", urls}};
    });

    // Both routes below share this, so a deleted document can be neither described nor downloaded.
    // It returns a copy.
    const auto find = [this](const Request &request) {
        const UserCloud &cloud = of(request);
        const auto found = cloud.documents.constFind(request.ids.first());
        if (found == cloud.documents.cend() || found->deletedAt > 0)
            throw Refusal{404, "no such document", 404};
        return *found;
    };
    server.answer("GET /api/sync/documents/*", [find, &server](const Request &request) {
        const UserCloud::Document document = find(request);
        const QString address = server.address() + "/files/" + request.ids.first();
        // An address that was set for the document replaces the usual one.
        return QJsonObject{{"url", document.address.isEmpty() ? address : document.address},
                           {"contentHash", document.contentHash()},
                           {"size", document.file.size()},
                           {"rev", document.rev}};
    });
    server.answer("GET /files/*", [find](const Request &request) {
        return Answer::file(find(request).file, "application/octet-stream");
    });
    // Whoever knows the address may see it, also from the recycle bin.
    server.answer("GET /files/previews/works/*", [this](const Request &request) {
        // The request isn't tied to a user here, so all clouds are searched and the first document
        // with this id wins.
        for (const UserCloud &cloud : std::as_const(m_clouds)) {
            if (const auto found = cloud.documents.constFind(request.ids.first()); found != cloud.documents.cend())
                return Answer::file(found->preview, "image/png");
        }
        throw Refusal{404, "no such document", 404};
    });
}

/// What a refused item learns of the server's version.
static QJsonObject conflict(const QString &syncId, const UserCloud::Document &document)
{
    const QJsonObject present{{"rev", document.rev},
                              {"contentHash", document.contentHash()},
                              {"updatedAt", timeText(document.changedAt)},
                              {"deleted", document.deletedAt > 0}};
    return {{"syncId", syncId}, {"ok", false}, {"reason", "REV_CONFLICT"}, {"server", present}};
}

// Stores one pushed document, new or changed. All checks come before the first write, so a refused
// item leaves the cloud as it was. Refusals are returned and not thrown, so the other items of the
// same push still get their turn.
QJsonObject Cloud::take(UserCloud &cloud, const QJsonObject &item)
{
    const QString syncId = item["syncId"].toString();
    // The refusal function is optional, and an empty reason lets the item pass.
    if (const QString reason = refusal ? refusal(syncId) : QString(); !reason.isEmpty())
        return {{"syncId", syncId}, {"ok", false}, {"reason", reason}};
    // The content comes either from an earlier upload or within the item. An unknown hash gives an
    // empty file, which ends as BAD_CONTENT below.
    const QByteArray file = item.contains("blobHash")
        ? cloud.blobs.value(item["blobHash"].toString())
        : QJsonDocument(item["payload"].toObject()).toJson(QJsonDocument::Compact);
    // Reading the bytes back treats both ways alike, and the stored file is just what was checked.
    const QJsonObject payload = QJsonDocument::fromJson(file).object();
    const QJsonObject content = payload["document"].toObject();
    if (syncId.isEmpty() || content.isEmpty())
        return {{"syncId", syncId}, {"ok", false}, {"reason", "BAD_CONTENT"}};

    const auto known = cloud.documents.constFind(syncId);
    const int baseRev = item["baseRev"].toInt();
    // An unknown document must not claim an earlier rev; a known one must be named with its
    // present rev and not be deleted. At rev 3, an item with baseRev 3 becomes rev 4, while one
    // with baseRev 2 is a conflict.
    if (known == cloud.documents.cend() ? baseRev > 0 : known->rev != baseRev || known->deletedAt > 0)
        return conflict(syncId, cloud.documents.value(syncId, {.rev = 0}));

    // This creates the entry if there is none, so it must come after the checks.
    UserCloud::Document &document = cloud.documents[syncId];
    document.rev = baseRev + 1;
    document.file = file;
    document.title = content["name"].toString();
    document.width = content["width"].toInt();
    document.height = content["height"].toInt();
    document.colorCount = item["colorCount"].toInt();
    document.preview = QByteArray::fromBase64(item["previewBase64"].toString().toLatin1());
    document.folderSyncId = payload["folderSyncId"].toString();
    // This is the time the device gives. The order of changes doesn't depend on it but on the
    // counter below.
    document.changedAt = item["deviceUpdatedAt"].toInteger();
    document.change = ++cloud.changes;
    // A place of 0 means that the document is new; later pushes keep the place it got.
    if (document.place == 0)
        document.place = document.change;
    return {{"syncId", syncId}, {"ok", true}, {"rev", document.rev}, {"contentHash", document.contentHash()}};
}

// Marks a document as deleted but keeps it with its file, so that the manifest can report it and
// the recycle bin can give it back. The rev stays the same.
QJsonObject Cloud::remove(UserCloud &cloud, const QJsonObject &item)
{
    const QString syncId = item["syncId"].toString();
    if (const QString reason = refusal ? refusal(syncId) : QString(); !reason.isEmpty())
        return {{"syncId", syncId}, {"ok", false}, {"reason", reason}};
    const auto document = cloud.documents.find(syncId);
    // Deleting twice is answered like deleting something unknown.
    if (document == cloud.documents.end() || document->deletedAt > 0)
        return {{"syncId", syncId}, {"ok", false}, {"reason", "NOT_FOUND"}};
    // Without a baseRev the document goes whatever its version is.
    if (item.contains("baseRev") && item["baseRev"].toInt() != document->rev)
        return conflict(syncId, *document);
    document->deletedAt = QDateTime::currentMSecsSinceEpoch();
    // Without a new change number, devices that ask for changes wouldn't hear of the deletion.
    document->change = ++cloud.changes;
    return {{"syncId", syncId}, {"ok", true}};
}

/// What handle makes of each of the items that came.
static QJsonObject resultsOf(const Request &request, const std::function<QJsonObject(const QJsonObject &)> &handle)
{
    QJsonArray results;
    // The results stand in the order of the items, and a refused item doesn't stop those after it.
    for (const QJsonValue item : request.json()["items"].toArray())
        results += handle(item.toObject());
    return {{"results", results}};
}

void Cloud::answerChanges(PathServer &server)
{
    server.answer("POST /api/sync/blob", [&](const Request &request) {
        const QByteArray file = request.formPart("file");
        const QString hash = hashOf(file);
        // The hash is the key, so the same file sent again takes no more room.
        of(request).blobs[hash] = file;
        return QJsonObject{{"hash", hash}, {"size", file.size()}};
    });
    server.answer("POST /api/sync/push", [&](const Request &request) {
        UserCloud &cloud = of(request);
        if (request.text("deviceId").isEmpty())
            throw Refusal{400};
        return resultsOf(request, [&](const QJsonObject &item) { return take(cloud, item); });
    });
    server.answer("POST /api/sync/delete", [&](const Request &request) {
        UserCloud &cloud = of(request);
        return resultsOf(request, [&](const QJsonObject &item) { return remove(cloud, item); });
    });
    // Takes the folders that came, and lists all.
    server.answer("POST /api/sync/folders", [&](const Request &request) {
        UserCloud &cloud = of(request);
        for (const QJsonValue value : request.json()["folders"].toArray()) {
            const QJsonObject values = value.toObject();
            const QString syncId = values["syncId"].toString();
            // This has to be asked before the next line, which creates a missing folder.
            const bool isNew = !cloud.folders.contains(syncId);
            UserCloud::Folder &folder = cloud.folders[syncId];
            // A folder sent again unchanged must not raise any number, or devices would see a
            // change where there is none. A deleted one comes back even with the same values.
            if (!isNew && folder.values == values && !folder.isDeleted)
                continue;
            folder = {values, isNew ? 1 : folder.rev + 1, false};
            ++cloud.treeRev;
        }
        // Deletions come last, so a folder named in both lists ends up deleted.
        for (const QJsonValue syncId : request.json()["deleted"].toArray()) {
            const auto folder = cloud.folders.find(syncId.toString());
            if (folder == cloud.folders.end() || folder->isDeleted)
                continue;
            folder->isDeleted = true;
            ++folder->rev;
            ++cloud.treeRev;
        }
        QJsonArray folders;
        for (const UserCloud::Folder &folder : cloud.folders) {
            QJsonObject values = folder.values;
            // The rev goes into a copy, so that the stored values can still be compared with what
            // a device sends.
            values["rev"] = folder.rev;
            if (!folder.isDeleted)
                folders += values;
        }
        return QJsonObject{{"folders", folders}, {"treeRev", cloud.treeRev}};
    });
}

/// Brings a folder back, and those in which it lies.
static void revive(UserCloud &cloud, const QString &folderSyncId)
{
    const auto folder = cloud.folders.find(folderSyncId);
    // A folder that is there ends the climb, as does an unknown parent. Each folder loses its mark
    // before its parent is looked at, so even folders that lie in each other in a circle come to
    // an end.
    if (folder == cloud.folders.end() || !folder->isDeleted)
        return;
    folder->isDeleted = false;
    ++folder->rev;
    ++cloud.treeRev;
    revive(cloud, folder->values["parentSyncId"].toString());
}

void Cloud::answerTrash(PathServer &server)
{
    server.answer("GET /api/sync/trash", [&](const Request &request) {
        const UserCloud &cloud = of(request);
        QList<QString> ids = cloud.documents.keys();
        ids.removeIf([&](const QString &id) { return cloud.documents[id].deletedAt == 0; });
        // The latest deletion comes first, since deleting gave the document its newest change
        // number.
        std::ranges::sort(ids, std::greater(), [&](const QString &id) { return cloud.documents[id].change; });
        const int offset = request.number("offset", 0);
        const QList<QString> page = ids.mid(offset, request.number("limit", 100));
        QJsonArray items;
        for (const QString &id : page) {
            QJsonObject item = entry(server, id, cloud.documents[id]);
            // The recycle bin calls the size by another name than the manifest does, so the field
            // is moved.
            item["size"] = item.take("sizeBytes");
            item["deletedAt"] = timeText(cloud.documents[id].deletedAt);
            items += item;
        }
        return QJsonObject{{"items", items},
                           {"total", ids.size()},
                           {"retentionDays", 30},
                           {"hasMore", offset + page.size() < ids.size()}};
    });
    server.answer("POST /api/sync/trash/restore", [&](const Request &request) {
        UserCloud &cloud = of(request);
        return resultsOf(request, [&](const QJsonObject &item) {
            const QString syncId = item["syncId"].toString();
            const auto document = cloud.documents.find(syncId);
            const bool isThere = document != cloud.documents.end() && document->deletedAt > 0;
            if (isThere) {
                document->deletedAt = 0;
                // A device that still has the rev from before the deletion gets a conflict when it
                // pushes.
                ++document->rev;
                // With the new number the manifest lists the document among the changed ones
                // again.
                document->change = ++cloud.changes;
                // Otherwise the document could come back into a folder that is still deleted.
                revive(cloud, document->folderSyncId);
            }
            return QJsonObject{{"syncId", syncId}, {"ok", isThere}};
        });
    });
}

} // namespace standin
