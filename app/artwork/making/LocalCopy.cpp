#include "LocalCopy.h"

QStringList localCopies(Connection &connection, const ArtworkSummary &artwork, bool isOwn)
{
    const QString whose = isOwn ? "artwork_id = ?" : "source_artwork_id = ? AND source_type = 'library'";
    return connection.list("SELECT id FROM documents WHERE " + whose
                               + " AND doc_type IS NOT 'cloud' AND revision >= ? ORDER BY updated_at DESC",
                           {artwork.id, artwork.currentVersionNo}, readId);
}
