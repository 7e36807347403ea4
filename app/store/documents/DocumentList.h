#pragma once

#include "store/database/Connection.h"
#include "store/documents/DocumentSummary.h"

// What can be asked of all documents at once, without reading their cells: co_await database.run(documentSummaries).

/// The last changed one first. One whose cells are damaged is listed like the others; only loading it fails.
QList<DocumentSummary> documentSummaries(Connection &connection);
/// The first ones of these, or of those whose name contains a text. "unnamed" is what those without a name are called.
QList<DocumentSummary> latestDocuments(Connection &connection, int most, const QString &text, const QString &unnamed);
/// Those with these ids.
QList<DocumentSummary> summariesOf(Connection &connection, const QStringList &ids);
/// Those of them that the user sees. Throws a Failure when none is there any more: another program has deleted them.
QList<DocumentSummary> presentDocuments(Connection &connection, const QStringList &ids);

/// What a document may be wanted for: to be drawn in, or to be made of beads, which animations cannot be.
ENUMERATION(DocumentKind, drawable, buildable)
/// The last changed one first. The content may still be on the server, until somebody wants it.
QList<DocumentSummary> openableDocuments(Connection &connection, DocumentKind kind);

/// Those that are published as an artwork.
QList<DocumentSummary> publishedDocuments(Connection &connection);

/// All ids, or without those of the documents whose content is still on the server.
QStringList documentIds(Connection &connection, bool withPlaceholders);
/// Those of these documents whose content is still on the server.
QStringList cloudPlaceholderIds(Connection &connection, const QStringList &ids);

/// A PNG or an animated GIF in base64.
std::optional<QString> documentThumbnail(Connection &connection, const QString &id);

/// Those that are published as this artwork.
QStringList documentIdsForArtwork(Connection &connection, qint64 artworkId);
