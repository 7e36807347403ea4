/*
 * Builds all that one document needs on its way to the cloud: the JSON for the server, the records
 * of what was sent, and the catalogue entry. All of it comes from one serialised payload, whose
 * size decides whether the content travels inside the JSON or apart from it.
 */
#include "PushItem.h"

#include "core/json/JsonText.h"
#include "patterns/document/UsedColors.h"
#include "patterns/sync/SyncPayload.h"

#include <QCryptographicHash>

PushItem makePushItem(const PushSource &source)
{
    constexpr qsizetype mostWithin = 1024 * 1024;
    constexpr qsizetype longestPreview = 300'000;
    const auto &[state, document, folderSyncId] = source;

    const QJsonObject payload = buildSyncPayload(document, folderSyncId, state.syncId);
    const QByteArray text = writeJson(payload);
    const int knownColors = document.cloudColorCount.value_or(0);
    // A stored count of 0 is taken as unknown, and the colours are then counted in the document.
    const int colorCount = knownColors > 0 ? knownColors : int(usedColorValues(seenDocument(document)).size());

    PushItem item;
    item.json = {{"syncId", state.syncId},
                 {"baseRev", state.cloudRev},
                 {"clientLocalRev", state.localRev},
                 {"deviceUpdatedAt", document.updatedAt.toMSecsSinceEpoch()},
                 {"colorCount", colorCount}};
    if (state.baseHash)
        item.json["baseHash"] = *state.baseHash;
    if (const QString preview = document.thumbnail.value_or(QString());
        !preview.isEmpty() && preview.size() <= longestPreview) {
        item.json["previewBase64"] = preview;
        item.size += preview.size();
    }
    // Exactly 1 MiB still goes within. Larger content is not added to size, which measures only
    // what fills the common request.
    if (text.size() > mostWithin) {
        item.largeContent = text;
    } else {
        item.json["payload"] = payload;
        item.size += text.size();
    }
    // Hashes the serialised text in both cases, so the hash does not depend on how the content
    // travels.
    const QString hash = QCryptographicHash::hash(text, QCryptographicHash::Sha256).toHex();
    item.version = KnownVersion::of(document, folderSyncId.value_or(QString()), state.syncId, hash);
    item.sent = {state.syncId, state.localRev, hash, item.version.fingerprint()};

    item.entry.syncId = state.syncId;
    item.entry.title = document.name;
    item.entry.width = document.width;
    item.entry.height = document.height;
    item.entry.colorCount = colorCount;
    item.entry.sizeBytes = text.size();
    item.entry.folderSyncId = folderSyncId;
    item.entry.updatedAt = document.updatedAt;
    item.entry.downloaded = true;
    item.entry.localDocId = document.id;
    return item;
}
