#pragma once

#include "store/database/Connection.h"
#include "store/documents/DocumentSummary.h"

// What can be asked of all documents at once, without reading their cells: co_await database.run(documentSummaries).

/// The last changed one first. One whose cells are damaged is listed like the others; only loading it fails.
QList<DocumentSummary> documentSummaries(Connection &connection);

/// A PNG or an animated GIF in base64.
std::optional<QString> documentThumbnail(Connection &connection, const QString &id);

/// Those that are published as an artwork.
QStringList documentIdsForArtwork(Connection &connection, qint64 artworkId);
