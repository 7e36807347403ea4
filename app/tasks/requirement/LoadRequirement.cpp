/*
 * Gathers from the database what computeRequirement works on: the tasks, the lines of their
 * colours and the stock of their brands. Tasks and lines are read with one query each for all ids,
 * and sorted into lists by the place of the id, so that one index means the same task in both.
 * Each task that is found becomes an input, and the stock of a brand is read once however many
 * tasks share it.
 */
#include "Requirement.h"

#include "beads/stock/BeadStock.h"
#include "patterns/colors/ColorUsage.h"
#include "store/database/Connection.h"

// These read only what counts here: there may be tens of thousands of lines.

/// In the order of the ids, empty for those that are gone.
static QList<BeadTaskSummary> readTasks(Connection &connection, const QStringList &ids)
{
    QList<BeadTaskSummary> tasks(ids.size());
    // json_each makes a row of each id, with its index in the array as the key. CROSS JOIN keeps
    // SQLite from swapping the tables, so it starts from the few ids and looks up their tasks.
    connection.visit("SELECT each.key AS place, bead_tasks.id AS id, title, source_artwork_name, brand_key, brand_name"
                     " FROM json_each(?) AS each CROSS JOIN bead_tasks ON bead_tasks.id = each.value",
                     {idList(ids)}, [&](const Row &row) {
                         BeadTaskSummary &task = tasks[row["place"].toInt()];
                         task.id = row["id"].toString();
                         task.title = row["title"].toString();
                         task.sourceArtworkName = row["source_artwork_name"].toString();
                         task.brandKey = row["brand_key"].toString();
                         task.brandName = row["brand_name"].toString();
                     });
    return tasks;
}

// Puts the lines of each task at the place of its id. A task without lines keeps an empty list
// there.
static QList<QList<BeadTaskColor>> readLines(Connection &connection, const QStringList &ids)
{
    QList<QList<BeadTaskColor>> lines(ids.size());
    connection.visit("SELECT each.key AS place, color_code, color_hex, required_count, done_count"
                     " FROM json_each(?) AS each CROSS JOIN bead_task_colors ON task_id = each.value",
                     {idList(ids)}, [&](const Row &row) {
                         BeadTaskColor line;
                         line.colorCode = row[QStringLiteral("color_code")].toString();
                         line.colorHex = row[QStringLiteral("color_hex")].toString();
                         line.requiredCount = row[QStringLiteral("required_count")].toInt();
                         line.doneCount = row[QStringLiteral("done_count")].toInt();
                         lines[row[QStringLiteral("place")].toInt()] += line;
                     });
    return lines;
}

static RequirementInput inputOf(Connection &connection, const BeadTaskSummary &task, QList<BeadTaskColor> lines)
{
    const bool isCounted = std::ranges::any_of(lines, [](const auto &line) { return line.requiredCount > 0; });
    if (!isCounted) { // as in tasks of older versions
        const BeadTaskPattern pattern = beadTaskPattern(connection, task.id);
        return requirementInput(task, colorsNeeded(pattern), pattern.colors);
    }
    // Only a code that is itself a colour needs the palette to tell whether it belongs to the
    // brand. Other codes count as the brand's anyway, which spares this read.
    const bool hasFreeColors =
        std::ranges::any_of(lines, [](const auto &line) { return isHexColorText(line.colorCode); });
    return requirementInput(task, lines, hasFreeColors ? beadTaskPalette(connection, task.id) : QList<PixelColor>());
}

static BrandStock stockOf(Connection &connection, const QString &brandKey)
{
    BrandStock stock;
    if (!hasBrand(connection, brandKey)) // nobody can buy any
        return stock;
    // Beads whose codes normalize alike are added up: 200 and 50 make 250. If the result stays
    // empty, finishedRow takes the stock as unknown, not as zero.
    for (const BeadItem &bead : beadItems(connection, brandKey))
        stock[normalizeColorKey(bead.code)] += bead.quantity;
    return stock;
}

Requirement loadRequirement(Connection &connection, const QStringList &taskIds)
{
    const QList<BeadTaskSummary> tasks = readTasks(connection, taskIds);
    const QList<QList<BeadTaskColor>> lines = readLines(connection, taskIds);
    QList<RequirementInput> inputs;
    QHash<QString, BrandStock> stocks;
    for (qsizetype place = 0; place < tasks.size(); ++place) {
        // readTasks left this place empty, so the task is gone and becomes neither a need nor a
        // source.
        if (tasks[place].id.isEmpty())
            continue;
        inputs += inputOf(connection, tasks[place], lines[place]);
        // This key has been trimmed by requirementInput, and computeRequirement looks the stock up
        // by the same one. The reference holds until inputs grows again in the next round.
        const QString &brandKey = inputs.last().source.brandKey;
        if (!stocks.contains(brandKey))
            stocks.insert(brandKey, stockOf(connection, brandKey));
    }
    return computeRequirement(inputs, stocks);
}
