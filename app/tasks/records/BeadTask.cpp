/*
 * Stores bead tasks with their patterns and reads them back. When tasks are added, the pattern is
 * summed up into one line per colour, and a copy of it goes into each task row, from which it is
 * read later. Palette and cells are read separately and a damaged one comes out empty, so the rest
 * of the task still opens. Adding and deleting change tasks and their colours in one transaction.
 */
#include "BeadTask.h"

#include "core/record/ListPage.h"
#include "patterns/cells/CellsJson.h"
#include "patterns/colors/ColorUsage.h"
#include "store/database/Connection.h"

/// What a damaged column holds counts as nothing.
template <class Read> static auto readable(Read read) -> decltype(read())
{
    // Only a std::runtime_error counts as damage; other exceptions go on to the caller.
    try {
        return read();
    } catch (const std::runtime_error &error) {
        qWarning("A part of a bead task cannot be read: %s", error.what());
        return {};
    }
}

static QList<PixelColor> readPalette(const QVariant &column)
{
    return readable([&] { return readIntactRecords<PixelColor>(parseJson(column.toByteArray()).toArray()); });
}

QList<PixelColor> beadTaskPalette(Connection &connection, const QString &taskId)
{
    return readPalette(connection.value("SELECT color_group_json FROM bead_tasks WHERE id = ?", {taskId}));
}

BeadTaskPattern beadTaskPattern(Connection &connection, const QString &taskId)
{
    const auto read = [](const Row &row) {
        BeadTaskPattern pattern;
        pattern.colors = readPalette(row["color_group_json"]);
        pattern.cells = readable([&] { return readCells(row["pixels_json"].toByteArray()); });
        if (const QVariant thumbnail = row["thumbnail_base64"]; !thumbnail.isNull())
            pattern.thumbnail = thumbnail.toString();
        return pattern;
    };
    // An unknown id gives an empty pattern too, so the caller cannot tell it from a damaged one.
    return connection
        .first("SELECT color_group_json, pixels_json, thumbnail_base64 FROM bead_tasks WHERE id = ?", {taskId}, read)
        .value_or(BeadTaskPattern());
}

QList<BeadTaskColor> beadTaskColors(Connection &connection, const QString &taskId)
{
    return connection.list<BeadTaskColor>("SELECT * FROM bead_task_colors WHERE task_id = ? ORDER BY sort_order, id",
                                          {taskId});
}

QList<BeadTaskColor> colorsNeeded(const BeadTaskPattern &pattern)
{
    QList<BeadTaskColor> colors;
    // Holds positions and not pointers, as the list may move when it grows.
    QHash<QString, qsizetype> places;
    for (const ColorUsage &usage : colorUsageList(pattern.colors, pattern.cells)) {
        // A palette may hold "a1" and "A1", which are the same beads.
        const auto place = places.constFind(usage.key);
        if (place != places.cend()) {
            // 30 beads of "a1" and 12 of "A1" become one line of 42, under the code that came
            // first.
            colors[*place].requiredCount += usage.count;
            continue;
        }
        places.insert(usage.key, colors.size());
        BeadTaskColor color;
        color.colorCode = usage.code;
        color.colorHex = usage.hex;
        color.requiredCount = usage.count;
        // Taken before the colour is appended, so the first gets 0 and merged ones leave no gap.
        color.sortOrder = int(colors.size());
        colors += color;
    }
    return colors;
}

void addBeadTasks(Connection &connection, const QList<BeadTaskSummary> &tasks, const BeadTaskPattern &pattern)
{
    // All these tasks get the same pattern, so it is worked out and written to text once.
    const QList<BeadTaskColor> colors = colorsNeeded(pattern);
    const QByteArray cells = writeCells(pattern.cells);
    const QVariant palette = ColumnForm<QList<PixelColor>>::write(pattern.colors, 1);
    connection.transaction([&] {
        for (BeadTaskSummary task : tasks) {
            // Whatever the caller gave, both totals follow from the pattern, and they must be set
            // before writeRow below.
            task.totalColors = int(colors.size());
            task.totalBeads = 0;
            for (BeadTaskColor color : colors) {
                task.totalBeads += color.requiredCount;
                // Task "t7" with "B3" as its second colour gives "t7_1_B3", which no other colour
                // of the task shares.
                color.id = task.id + '_' + QString::number(color.sortOrder) + '_' + color.colorCode;
                color.taskId = task.id;
                connection.store("bead_task_colors", color);
            }
            QVariantMap row = writeRow(task);
            row["pixels_json"] = cells;
            row["color_group_json"] = palette;
            row["thumbnail_base64"] = pattern.thumbnail ? QVariant(*pattern.thumbnail) : QVariant();
            row["source_snapshot_at"] = task.createdAt.toMSecsSinceEpoch();
            connection.store("bead_tasks", row);
        }
    });
}

void deleteBeadTasks(Connection &connection, const QStringList &ids)
{
    connection.transaction([&] {
        connection.execute("DELETE FROM bead_task_colors WHERE task_id IN (SELECT value FROM json_each(?))",
                           {idList(ids)});
        connection.execute("DELETE FROM bead_tasks WHERE id IN (SELECT value FROM json_each(?))", {idList(ids)});
    });
}

void editBeadTask(Connection &connection, const QString &id, const QString &title, const QString &note,
                  const std::optional<QDateTime> &plannedAt)
{
    QVariantMap columns{{"note", note.trimmed()},
                        {"planned_at", ColumnForm<std::optional<QDateTime>>::write(plannedAt, 1)},
                        {"updated_at", QDateTime::currentMSecsSinceEpoch()}};
    // A task keeps its old title when the new one is blank, whereas an emptied note is stored.
    if (const QString trimmed = title.trimmed(); !trimmed.isEmpty())
        columns["title"] = trimmed;
    connection.update("bead_tasks", columns, "id = ?", {id});
}
