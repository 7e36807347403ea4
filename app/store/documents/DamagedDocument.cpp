/*
 * Reads a document piece by piece when it cannot be loaded as a whole. salvageDocument first has
 * the stored rows copied into a small library file, then reads the frames with their layers, and
 * the document's own row last, as that needs the finished frames. Layer and document rows are
 * parsed as usual first; if that fails, their long text is searched for entries that are still
 * intact. A layer that cannot be read is left out, while an unreadable document row ends in an
 * exception.
 */
#include "DamagedDocument.h"

#include "core/json/JsonText.h"
#include "patterns/cells/CellsJson.h"
#include "patterns/document/DocumentRows.h"
#include "store/database/DatabaseError.h"
#include "store/rescue/DamagedFile.h"

#include <QFileInfo>
#include <QRegularExpression>
#include <QUrl>

static QString keepCopy(const QString &id, int revision, const QString &libraryFile)
{
    const QDir folder(QFileInfo(libraryFile).dir().filePath("damaged"));
    folder.mkpath(".");
    // The encoding keeps signs such as a slash out of the file name: id "a/b" in revision 3
    // becomes "a%2Fb-3.db". With the revision in it, a later state of the same document gets a
    // copy of its own.
    const QString name = QUrl::toPercentEncoding(id).left(100) + '-' + QString::number(revision) + ".db";
    const QString kept = folder.filePath(name);
    if (QFile::exists(kept)) // from an earlier opening
        return kept;
    // The copy gets its final name only when it is complete, so that a file found under that name
    // can be returned as it is. What a broken attempt left behind goes first.
    const QString unfinished = kept + "-unfinished";
    QFile::remove(unfinished);
    {
        // This connection ends with the block, before the file is renamed.
        Connection copy(unfinished);
        copy.execute("PRAGMA journal_mode = MEMORY"); // a transaction would fail as a whole when it has met damage
        copy.execute("ATTACH ? AS library", {libraryFile});
        DamagedFile library(copy, "library");
        library.copySchema();
        library.copyRows("documents", "id = ?", {id});
        library.copyRows("animation_frames", "doc_id = ?", {id});
        // Frames must be copied before this: the layers are chosen by the frames that have arrived
        // in the copy, which is "main" here.
        library.copyRows("layers", "frame_id IN (SELECT id FROM main.animation_frames)");
    }
    // Renaming does not replace an existing file, it fails.
    if (!QFile::rename(unfinished, kept))
        throw Failure("cannot move " + unfinished);
    return kept;
}

/// Nothing when no copy can be kept: that is no reason not to show the document.
static QString tryToKeepCopy(const QString &id, int revision, const QString &libraryFile)
{
    // Only a Failure is swallowed here; other exceptions go on to the caller.
    try {
        return keepCopy(id, revision, libraryFile);
    } catch (const Failure &error) {
        qWarning("No copy of a damaged document: %s", error.what());
        return {};
    }
}

/// Calls take(match) for each place where the text still makes sense.
template <class Take> static void visitMatches(const QByteArray &damaged, const QString &pattern, Take take)
{
    // Bytes that are not valid UTF-8 become U+FFFD here, which the pattern for codes excludes, so
    // an entry with a broken code does not match.
    auto matches = QRegularExpression(pattern).globalMatch(QString::fromUtf8(damaged));
    while (matches.hasNext())
        take(matches.next());
}

/// The code of a colour, without signs that only broken texts hold.
static const QString code = QStringLiteral(R"re("([^"\\\x00-\x1f\x{fffd}]{1,64})")re");

// Finds entries such as "3_-2":"A5", which sets the cell at 3, -2 to A5. Damage within one entry
// loses that entry, and the search goes on behind it.
static LayerCells salvageCells(const QByteArray &damaged)
{
    LayerCells cells;
    visitMatches(damaged, R"re("(-?\d{1,5})_(-?\d{1,5})":)re" + code, [&](const QRegularExpressionMatch &cell) {
        // Once the layer is full, further matches are passed over. At most five digits match, so
        // toInt cannot overflow.
        if (cells.numbers().tileCount() < mostTilesOfLayer)
            cells.set(cell.captured(1).toInt(), cell.captured(2).toInt(), cell.captured(3));
    });
    return cells;
}

// Code and colour must stand side by side in this order, as in "code":"A5","color":"#FF0000".
// Duplicates are kept.
static QList<PixelColor> salvageColors(const QByteArray &damaged)
{
    QList<PixelColor> colors;
    visitMatches(damaged, "\"code\":" + code + R"re(,"color":"(#[0-9A-Fa-f]{6})")re",
                 [&](const QRegularExpressionMatch &entry) {
                     colors += {entry.captured(1), entry.captured(2)};
                 });
    return colors;
}

/// Nothing when not even its name can be read.
static std::optional<PatternLayer> salvageLayer(Connection &connection, qint64 place)
{
    const QString columns = "id, name, z_index, is_visible, is_locked, opacity, offset_x, offset_y";
    const auto read = [&](const QString &columns) {
        std::optional<QVariantMap> row;
        DamagedFile::allows([&] {
            row = connection.first("SELECT " + columns + " FROM layers WHERE rowid = ?", {place},
                                   std::mem_fn(&Row::values));
        });
        return row;
    };
    // Without its cells a layer still has its name, place and opacity, so a second try leaves them
    // out when the first brings no row.
    auto row = read(columns + ", CAST(pixels AS BLOB) AS pixels");
    if (!row)
        row = read(columns);
    if (!row)
        return std::nullopt;
    try {
        return readLayerRow(*row);
    } catch (const RecordError &) {
        // Taking the pixels out of the row keeps the second parsing from failing on them again. If
        // another column is at fault, that parsing throws, and the exception leaves this function.
        const LayerCells cells = salvageCells(row->take("pixels").toByteArray());
        auto layer = readLayerRow(*row);
        layer.pixels = cells;
        return layer;
    }
}

// Fetches only the row ids at first and then each layer by itself, so that one unreadable layer
// does not take the others with it.
static QList<PatternLayer> salvageLayers(Connection &connection, const QString &frameId)
{
    QList<PatternLayer> layers;
    // The order stands behind the cells, where it may be out of reach. The places stand in the index.
    for (const qint64 place : connection.list("SELECT rowid AS place FROM layers WHERE frame_id = ?", {frameId},
                                              [](const Row &row) { return row["place"].toLongLong(); })) {
        if (const auto layer = salvageLayer(connection, place))
            layers += *layer;
    }
    // Layers with the same z-index stay in the order in which they were found.
    std::ranges::stable_sort(layers, {}, &PatternLayer::zIndex);
    return layers;
}

SalvagedDocument salvageDocument(Connection &connection, const QString &id, const QString &libraryFile)
{
    auto row = connection.first("SELECT * FROM documents WHERE id = ?", {id}, std::mem_fn(&Row::values));
    if (!row)
        throw DatabaseError("no document " + id);
    // Comes before the frames are read, so that the copy exists even if the reading below throws.
    const QString copy = tryToKeepCopy(id, (*row)["revision"].toInt(), libraryFile);

    QList<PatternFrame> frames;
    // Without the picture, which is long and easily made again.
    for (const QVariantMap &frame :
         connection.list("SELECT id, name, order_index, delay_ms, created_at FROM animation_frames WHERE doc_id = ?"
                         " ORDER BY order_index, rowid",
                         {id}, std::mem_fn(&Row::values)))
        frames += readFrameRow(frame, salvageLayers(connection, frame["id"].toString()));
    try {
        return {readDocumentRow(*row, frames), copy};
    } catch (const RecordError &) {
        // The same second pass as for a layer: the colours leave the row, the rest is parsed
        // again, and the colours that were found are put in afterwards.
        const QList<PixelColor> colors = salvageColors(row->take("color_group").toByteArray());
        auto document = readDocumentRow(*row, frames);
        document.colors = colors;
        return {document, copy};
    }
}
