#pragma once

#include "patterns/cells/LayerCells.h"
#include "patterns/colors/PixelColor.h"
#include "tasks/records/BeadTaskSummary.h"

/// The beads of one colour that a task needs, and whether they are placed.
struct BeadTaskColor {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, taskId)
    FIELD(QString, colorCode)
    /// "#" and six digits.
    FIELD(QString, colorHex)
    FIELD(int, requiredCount)
    FIELD(int, doneCount)
    FIELD(bool, isCompleted)
    FIELD(std::optional<QDateTime>, completedAt)
    FIELD(int, sortOrder)
    /// The beads that were taken out of the stock when it was completed.
    FIELD(int, stockDeducted)

    bool operator==(const BeadTaskColor &) const = default;
};

/// The pattern as it was when the task was made of it.
struct BeadTaskPattern {
    QList<PixelColor> colors;
    LayerCells cells;
    std::optional<QString> thumbnail;
};

/// Empty where nothing can be read.
BeadTaskPattern beadTaskPattern(Connection &connection, const QString &taskId);
/// Its colours alone, which are quick to read.
QList<PixelColor> beadTaskPalette(Connection &connection, const QString &taskId);

/// In the order of their places.
QList<BeadTaskColor> beadTaskColors(Connection &connection, const QString &taskId);

/// A colour for each that the pattern needs, whatever spellings its cells have, the most used first. Without ids.
QList<BeadTaskColor> colorsNeeded(const BeadTaskPattern &pattern);

/// Stores new tasks, all or none, with the colours that the pattern needs; the tasks' totals follow from these.
void addBeadTasks(Connection &connection, const QList<BeadTaskSummary> &tasks, const BeadTaskPattern &pattern);
void deleteBeadTasks(Connection &connection, const QStringList &ids);

// Nothing else writes into tasks that are there, but for their progress and their groups.

/// An empty title leaves the one there is.
void editBeadTask(Connection &connection, const QString &id, const QString &title, const QString &note,
                  const std::optional<QDateTime> &plannedAt);
