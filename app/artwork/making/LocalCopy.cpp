/*
 * Finds the local documents a work can be made of, with one query for its author's own sources and
 * another for unchanged copies that others took over.
 */
#include "LocalCopy.h"

QStringList localCopies(Connection &connection, const ArtworkSummary &artwork, bool isOwn)
{
    // For others, revision = published_revision leaves out copies edited since.
    const QString which = isOwn ? "artwork_id = ?"
                                : "source_artwork_id = ? AND source_type = 'library' AND published_revision = ?"
                                  " AND revision = published_revision";
    QVariantList values{artwork.id};
    if (!isOwn)
        values += artwork.currentVersionNo;
    return connection.list("SELECT id FROM documents WHERE " + which
                               + " AND doc_type IS NOT 'cloud' ORDER BY updated_at DESC",
                           values, readId);
}
