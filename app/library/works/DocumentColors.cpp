#include "DocumentColors.h"

#include "patterns/colors/HexColor.h"
#include "patterns/document/UsedColors.h"
#include "store/database/DatabaseError.h"
#include "store/documents/StoredDocuments.h"

bool DocumentColors::areOf(const DocumentSummary &document) const
{
    return revision == document.revision && updatedAt == document.updatedAt.toMSecsSinceEpoch();
}

static constexpr int digits = 6;

static DocumentColors readColors(const Row &row)
{
    DocumentColors colors{row["code_count"].toInt(), {}, row["revision"].toInt(), row["updated_at"].toLongLong()};
    const QString text = row["colors"].toString();
    for (qsizetype place = 0; place + digits <= text.size(); place += digits)
        colors.colors += QStringView(text).mid(place, digits).toUInt(nullptr, 16) | 0xFF000000;
    return colors;
}

QHash<QString, DocumentColors> keptDocumentColors(Connection &connection)
{
    QHash<QString, DocumentColors> kept;
    connection.visit("SELECT * FROM document_colors", {},
                     [&](const Row &row) { kept.insert(row["document_id"].toString(), readColors(row)); });
    return kept;
}

static DocumentColors colorsOf(Connection &connection, const DocumentSummary &summary)
{
    DocumentColors found{0, {}, summary.revision, summary.updatedAt.toMSecsSinceEpoch()};
    try {
        const PatternDocument seen = seenDocument(loadDocument(connection, summary.id).value_or(PatternDocument()));
        found.codeCount = int(usedColorValues(seen).size());
        for (const PixelColor &entry : usedColorGroup(seen)) {
            const QRgb color = colorOf(entry) | 0xFF000000;
            if (!found.colors.contains(color))
                found.colors += color;
        }
    } catch (const Failure &) {
        // A damaged document has none that could be told. Whoever opens it learns why.
    }
    return found;
}

static void keep(Connection &connection, const QHash<QString, DocumentColors> &found)
{
    connection.transaction([&] {
        for (auto colors = found.cbegin(); colors != found.cend(); ++colors) {
            QString text;
            for (const QRgb color : colors->colors)
                text += hexOf(color).mid(1);
            connection.store("document_colors",
                             {{"document_id", colors.key()},
                              {"revision", colors->revision},
                              {"updated_at", colors->updatedAt},
                              {"code_count", colors->codeCount},
                              {"colors", text}});
        }
        connection.execute("DELETE FROM document_colors WHERE document_id NOT IN (SELECT id FROM documents)");
    });
}

QHash<QString, DocumentColors> findDocumentColors(Connection &connection, const QList<DocumentSummary> &documents)
{
    QHash<QString, DocumentColors> found;
    for (const DocumentSummary &document : documents)
        found.insert(document.id, colorsOf(connection, document));
    try {
        keep(connection, found);
    } catch (const DatabaseError &error) {
        qInfo("Colours will have to be found again: %s", error.what()); // as on a full disk
    }
    return found;
}

DocumentColors documentColors(Connection &connection, const DocumentSummary &document)
{
    if (document.docType == "cloud") // its cells will come under the same revision
        return {};
    const auto kept =
        connection.first("SELECT * FROM document_colors WHERE document_id = ?", {document.id}, readColors);
    return kept && kept->areOf(document) ? *kept : findDocumentColors(connection, {document})[document.id];
}
