/*
 * Answers questions about many documents from the columns of their table, without touching layers
 * or cells. The functions that return summaries share one SELECT, which fills in defaults for
 * missing values, and add their own condition and order. Lists of ids travel as one JSON text that
 * json_each unfolds, so the statement stays the same for any number of ids. Everything here takes
 * a Connection first, and so can be passed to Database::run as it is.
 */
#include "DocumentList.h"

#include "core/failure/Failure.h"

// What is missing means the same as in readDocumentRow. Without its folder a document lies outside of all, or nobody
// would find it.
static const QString selectSummaries =
    "SELECT id, name, width, height, created_at, updated_at,"
    " CASE WHEN category IN (SELECT id FROM categories) THEN category ELSE '' END AS category,"
    " ifnull(doc_type, 'local') AS doc_type, artwork_id, bead_brand_key, cloud_color_count,"
    " ifnull(design_stage, 'done') AS design_stage,"
    " ifnull(publish_state, CASE WHEN artwork_id IS NULL THEN 'local' ELSE 'published' END)"
    " AS publish_state, source_type, ifnull(revision, 1) AS revision, published_revision,"
    " published_picture,"
    " ifnull(allow_repost, 1) AS allow_repost"
    " FROM documents";

QList<DocumentSummary> documentSummaries(Connection &connection)
{
    return connection.list<DocumentSummary>(selectSummaries + " ORDER BY updated_at DESC");
}

/// In SQL, only the letters from A to Z would be found in capitals, too.
static QStringList idsOfNamed(Connection &connection, int most, const QString &text, const QString &unnamed)
{
    QStringList ids;
    // The latest come first, so the ids kept are those of the most recently changed matches.
    connection.visit("SELECT id, name FROM documents ORDER BY updated_at DESC", {}, [&](const Row &row) {
        const QString name = row["name"].toString();
        // A document without a name is searched by what the user sees instead: if that is
        // "Untitled", the text "tit" finds it.
        if (ids.size() < most && (name.isEmpty() ? unnamed : name).contains(text, Qt::CaseInsensitive))
            ids += readId(row);
    });
    return ids;
}

QList<DocumentSummary> latestDocuments(Connection &connection, int most, const QString &text, const QString &unnamed)
{
    // Without a text there is nothing to compare, and SQL can do the limiting itself.
    if (text.isEmpty())
        return connection.list<DocumentSummary>(selectSummaries + " ORDER BY updated_at DESC LIMIT ?", {most});
    // The order has to be asked for again, since IN does not keep that of the ids.
    return connection.list<DocumentSummary>(
        selectSummaries + " WHERE id IN (SELECT value FROM json_each(?)) ORDER BY updated_at DESC",
        {idList(idsOfNamed(connection, most, text, unnamed))});
}

// Ids that are not in the library are simply absent from the result, a repeated id gives one row,
// and the order is not that of the ids.
QList<DocumentSummary> summariesOf(Connection &connection, const QStringList &ids)
{
    return connection.list<DocumentSummary>(selectSummaries + " WHERE id IN (SELECT value FROM json_each(?))",
                                            {idList(ids)});
}

QList<DocumentSummary> presentDocuments(Connection &connection, const QStringList &ids)
{
    const QList<DocumentSummary> present = summariesOf(connection, ids);
    // Throws only when none is left. If two of three ids are gone, the caller gets the remaining
    // one. An empty list of ids throws as well.
    if (present.isEmpty())
        throw Failure("no document " + ids.join(' '), "libraryWorkGone");
    return present;
}

QList<DocumentSummary> openableDocuments(Connection &connection, DocumentKind kind)
{
    // Documents with no frame or a single one pass; from the second frame on it is an animation.
    // The subquery counts for each document in turn.
    const QString condition = kind == DocumentKind::buildable
        ? " WHERE (SELECT count(*) FROM animation_frames WHERE doc_id = documents.id) < 2"
        : "";
    return connection.list<DocumentSummary>(selectSummaries + condition + " ORDER BY updated_at DESC");
}

QList<DocumentSummary> publishedDocuments(Connection &connection)
{
    return connection.list<DocumentSummary>(selectSummaries + " WHERE artwork_id IS NOT NULL");
}

QStringList documentIds(Connection &connection, bool withPlaceholders)
{
    // A true value makes the condition hold for every row. IS NOT also keeps rows whose doc_type
    // is NULL, which a plain <> would drop.
    return connection.list("SELECT id FROM documents WHERE ? OR doc_type IS NOT 'cloud'", {withPlaceholders}, readId);
}

QStringList cloudPlaceholderIds(Connection &connection, const QStringList &ids)
{
    // A NULL doc_type does not match here, in keeping with documentIds, which counts such a
    // document as present.
    return connection.list(
        "SELECT id FROM documents WHERE doc_type = 'cloud' AND id IN (SELECT value FROM json_each(?))", {idList(ids)},
        readId);
}

std::optional<QString> documentThumbnail(Connection &connection, const QString &id)
{
    const QVariant thumbnail = connection.value("SELECT thumbnail FROM documents WHERE id = ?", {id});
    // A NULL picture becomes nothing, whereas an empty text would be returned as a text.
    return thumbnail.isNull() ? std::nullopt : std::optional(thumbnail.toString());
}

// Several documents may belong to one artwork, hence a list, in no particular order.
QStringList documentIdsForArtwork(Connection &connection, qint64 artworkId)
{
    return connection.list("SELECT id FROM documents WHERE artwork_id = ?", {artworkId}, readId);
}
