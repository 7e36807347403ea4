#include "LocalCopy.h"

QStringList localCopies(Connection &connection, const ArtworkSummary &artwork, bool isOwn)
{
    const QString which = isOwn ? "artwork_id = ? AND revision >= ?"
                                : "source_artwork_id = ? AND source_type = 'library' AND published_revision = ?"
                                  " AND revision = published_revision";
    return connection.list("SELECT id FROM documents WHERE " + which
                               + " AND doc_type IS NOT 'cloud' ORDER BY updated_at DESC",
                           {artwork.id, artwork.currentVersionNo}, readId);
}
