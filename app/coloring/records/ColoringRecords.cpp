/*
 * Stores games in two tables: coloring_progress has the current game of a work, coloring_finished
 * the picture that stays aside while the work is coloured once more. A row changes tables as a
 * whole through move(), and deleting the new game brings the old picture back the same way. The
 * free functions take a Connection and are handed to read() or change() of the shared
 * ColoringRecords, as followWorks does with followWork.
 */
#include "ColoringRecords.h"

#include "api/artworks/Artworks.h"
#include "core/tasks/Attempt.h"

/// The rows without their cells, which an index of each table holds.
static const QString columns =
    "SELECT artwork_id, title, coloring_preview_url, preview_url, grid_cols, grid_rows, color_count, difficulty,"
    " total_cells, filled_cells, started_at, duration_seconds, challenge_id, attempt_no, last_played_at, created_at,"
    " updated_at FROM ";

// Everything but artwork_id, which move() names itself. A column missing here would be lost in a
// move, since the source row is deleted afterwards.
static const QString allColumns =
    "title, coloring_preview_url, preview_url, grid_cols, grid_rows, color_count, difficulty, total_cells,"
    " filled_cells, progress_data, thumbnail_base64, started_at, duration_seconds, challenge_id, attempt_no,"
    " last_played_at, created_at, updated_at";

/// Moves the row of a work from one table to the other.
static void move(Connection &connection, const QString &from, const QString &to, qint64 artworkId)
{
    // Without a source row this inserts nothing, and a row in the target table stays as it was.
    // With one, it takes the place of the target's row for that work.
    connection.execute(QString("INSERT OR REPLACE INTO %1 (artwork_id, %2) SELECT artwork_id, %2 FROM %3"
                               " WHERE artwork_id = ?")
                           .arg(to, allColumns, from),
                       {artworkId});
    connection.execute("DELETE FROM " + from + " WHERE artwork_id = ?", {artworkId});
}

/// Takes what the server tells of a work, and keeps the rest.
static void followWork(Connection &connection, qint64 artworkId, const QVariantList &looks)
{
    // Both tables, as a work can have a game and a picture aside at once. A null in looks makes
    // coalesce keep the stored value.
    for (const QString table : {"coloring_progress", "coloring_finished"})
        connection.execute("UPDATE " + table
                               + " SET title = coalesce(?, title), preview_url = coalesce(?, preview_url),"
                                 " coloring_preview_url = coalesce(?, coloring_preview_url),"
                                 " updated_at = updated_at + 1 WHERE artwork_id = ?",
                           looks + QVariantList{artworkId});
}

void ColoringRecords::followWorks(const Artworks &artworks)
{
    connect(&artworks, &Artworks::settled, this, [this](const QVariant &id, const QJsonObject &values) {
        QVariantList looks;
        // The order must be that of the placeholders in followWork. A missing or null value
        // becomes an invalid QVariant and keeps what is stored, while an empty string counts as
        // told and replaces it.
        for (const QString key : {"title", "preview_url", "coloring_preview_url"})
            looks += values[key].isString() ? values[key].toString() : QVariant();
        // Compares with a list of as many invalid values: when none of the three was told, nothing
        // is written.
        if (looks != QVariantList(looks.size()))
            runAlone(attempt(change(followWork, id.toLongLong(), looks)));
    });
}

QList<ColoringRecord> coloringRecords(Connection &connection)
{
    // The ORDER BY sorts both tables together. A work with a new game and a picture aside comes
    // twice, with different createdAt.
    return connection.list<ColoringRecord>(columns + "coloring_progress UNION ALL " + columns
                                           + "coloring_finished ORDER BY last_played_at DESC");
}

std::optional<StoredColoring> storedColoring(Connection &connection, qint64 artworkId)
{
    return connection.first<StoredColoring>("SELECT * FROM coloring_progress WHERE artwork_id = ?", {artworkId});
}

std::optional<StoredColoring> finishedColoring(Connection &connection, qint64 artworkId)
{
    // A finished game goes before the picture aside; an unfinished one is passed over, so the
    // older picture still shows.
    if (const auto game = storedColoring(connection, artworkId); game && game->isCompleted())
        return game;
    return connection.first<StoredColoring>("SELECT * FROM coloring_finished WHERE artwork_id = ?", {artworkId});
}

bool addColoring(Connection &connection, const ColoringRecord &record)
{
    if (connection.value("SELECT 1 FROM coloring_progress WHERE artwork_id = ?", {record.artworkId}).isValid())
        return false;
    connection.add("coloring_progress", record);
    return true;
}

void deleteColoring(Connection &connection, const ColoringRecord &record)
{
    connection.transaction([&] {
        const auto remove = [&](const QString &table) {
            // created_at has to match as well, so a record read earlier does not delete a game
            // that was begun anew since.
            connection.execute("DELETE FROM " + table + " WHERE artwork_id = ? AND created_at = ?",
                               {record.artworkId, record.createdAt.toMSecsSinceEpoch()});
        };
        remove("coloring_finished");
        remove("coloring_progress");
        // If the new game was deleted, the picture aside becomes the game of the work again. If
        // the picture itself was deleted, the game is still there and nothing moves.
        if (!connection.value("SELECT 1 FROM coloring_progress WHERE artwork_id = ?", {record.artworkId}).isValid())
            move(connection, "coloring_finished", "coloring_progress", record.artworkId);
    });
}

void setFinishedColoringAside(Connection &connection, qint64 artworkId)
{
    connection.transaction([&] { move(connection, "coloring_progress", "coloring_finished", artworkId); });
}
