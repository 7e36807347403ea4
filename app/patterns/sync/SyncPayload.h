#pragma once

#include "patterns/document/PatternDocument.h"

#include <QJsonObject>

/// A document as the cloud stores it. Its folder is named by the folder's own sync id.
QJsonObject buildSyncPayload(const PatternDocument &document, const std::optional<QString> &folderSyncId,
                             const QString &syncId);
/// Throws RecordError.
PatternDocument readSyncPayload(const QJsonObject &payload);

/// One fingerprint for two versions that differ only in what the program keeps about them: the times, the revision and
/// the thumbnails.
QString documentFingerprint(const PatternDocument &document, const QString &folderId);
/// The same for all that shows the same drawing, whatever its ids, its name and its publication: also when it has come
/// from another computer.
QString drawingFingerprint(PatternDocument document);
