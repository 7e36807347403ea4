#pragma once

#include "sync/documents/CloudContents.h"

// Puts what came from the cloud into the library. Much may have happened here while it was on its way, so each looks
// again at all that it is about to change.

/// For a document that only stood for its content. Does nothing when it came meanwhile in another way, and may be
/// drawn in already, or when the user has deleted it.
void fillPlaceholder(Connection &connection, const CloudContent &content, const QString &documentId);

/// Replaces this local revision of a document, and no other. Tells whether it was still there.
bool replaceRevision(Connection &connection, const CloudContent &content, qint64 localRev);

/// Takes over what a version in the cloud knows of the artwork, and nothing else.
void learnPublication(Connection &connection, const SyncEntityState &state, const KnownVersion &version);

/// The local folder of that name in the cloud, or an empty text.
QString localFolder(Connection &connection, const std::optional<QString> &folderSyncId);
