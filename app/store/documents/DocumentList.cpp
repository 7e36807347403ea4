#include "DocumentList.h"

/// In UTC: to ask for the local time zone takes as long as all the rest of a row.
static QDateTime readTime(const QVariant &milliseconds)
{
    return QDateTime::fromMSecsSinceEpoch(milliseconds.toLongLong(), Qt::UTC);
}

static DocumentSummary readSummary(const Row &row)
{
    DocumentSummary summary;
    summary.id = row["id"].toString();
    summary.name = row["name"].toString();
    summary.width = row["width"].toInt();
    summary.height = row["height"].toInt();
    summary.createdAt = readTime(row["created_at"]);
    summary.updatedAt = readTime(row["updated_at"]);
    summary.category = row["category"].toString();
    summary.docType = row["doc_type"].toString();
    summary.artworkId = row.optional<qint64>("artwork_id");
    summary.beadBrandKey = row.optional<QString>("bead_brand_key");
    summary.cloudColorCount = row.optional<int>("cloud_color_count");
    summary.designStage = valueNamed<DesignStage>(row["design_stage"].toString()).value_or(DesignStage::draft);
    summary.publishState = valueNamed<PublishState>(row["publish_state"].toString()).value_or(PublishState::local);
    summary.sourceType = valueNamed<DocumentSourceType>(row["source_type"].toString()).value_or(DocumentSourceType{});
    summary.revision = row["revision"].toInt();
    summary.publishedRevision = row.optional<int>("published_revision");
    return summary;
}

QList<DocumentSummary> documentSummaries(Connection &connection)
{
    // What is missing means the same as in readDocumentRow.
    return connection.list("SELECT id, name, width, height, created_at, updated_at, category,"
                           " ifnull(doc_type, 'local') AS doc_type, artwork_id, bead_brand_key, cloud_color_count,"
                           " ifnull(design_stage, 'done') AS design_stage,"
                           " ifnull(publish_state, CASE WHEN artwork_id IS NULL THEN 'local' ELSE 'published' END)"
                           " AS publish_state, source_type, ifnull(revision, 1) AS revision, published_revision"
                           " FROM documents ORDER BY updated_at DESC",
                           {}, readSummary);
}

std::optional<QString> documentThumbnail(Connection &connection, const QString &id)
{
    const QVariant thumbnail = connection.value("SELECT thumbnail FROM documents WHERE id = ?", {id});
    return thumbnail.isNull() ? std::nullopt : std::optional(thumbnail.toString());
}

QStringList documentIdsForArtwork(Connection &connection, qint64 artworkId)
{
    return connection.list("SELECT id FROM documents WHERE artwork_id = ?", {artworkId}, readId);
}
