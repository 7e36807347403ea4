/*
 * Loads what a card needs beyond the summary and remembers it. The database part is read first,
 * then the picture is decoded from it, and the finished look goes into the cache under keyOf. A
 * caller asks find first and loads only when that gives nothing.
 */
#include "WorkLooks.h"

#include "core/pictures/Thumbnail.h"
#include "library/works/DocumentColors.h"
#include "store/database/Database.h"
#include "store/documents/DocumentList.h"

#include <QPointer>

namespace {

struct StoredLook {
    std::optional<QString> picture;
    int frameCount;
    int colorCount;
    QString cloudSyncId;
    QString cloudContentHash;
};

} // namespace

static StoredLook readLook(Connection &connection, const DocumentSummary &work)
{
    StoredLook look{documentThumbnail(connection, work.id), 0, 0, {}, {}};
    look.frameCount = connection.value("SELECT count(*) FROM animation_frames WHERE doc_id = ?", {work.id}).toInt();
    // A count missing from the summary, or zero, is worked out from the document instead.
    look.colorCount = work.cloudColorCount.value_or(0);
    if (look.colorCount <= 0)
        look.colorCount = documentColors(connection, work).codeCount;
    if (work.docType == "cloud") {
        connection.visit("SELECT cloud_sync_id, cloud_content_hash FROM documents WHERE id = ?", {work.id},
                         [&](const Row &row) {
                             look.cloudSyncId = row["cloud_sync_id"].toString();
                             look.cloudContentHash = row["cloud_content_hash"].toString();
                         });
    }
    return look;
}

// Revision and time of change are part of the key, so an edited work no longer finds its old look.
QString WorkLooks::keyOf(const DocumentSummary &work)
{
    return work.id + ' ' + work.docType + ' ' + QString::number(work.revision) + ' '
        + QString::number(work.updatedAt.toMSecsSinceEpoch());
}

QCoro::Task<WorkLook> WorkLooks::load(DocumentSummary work)
{
    // The cache may be gone after a wait; the caller still gets the look then, it is just not
    // kept.
    const QPointer self(this);
    const StoredLook stored = co_await m_database.run(readLook, work);
    const WorkLook look{co_await decodeThumbnail(stored.picture), stored.frameCount, stored.colorCount,
                        stored.cloudSyncId, stored.cloudContentHash};
    // The cache owns the copy and counts kilobytes. The 1 gives a look without a picture a cost
    // too: 160000 bytes cost 1 + 156 = 157.
    if (self)
        m_looks.insert(keyOf(work), new WorkLook(look), 1 + int(look.picture.sizeInBytes() / 1024));
    co_return look;
}
