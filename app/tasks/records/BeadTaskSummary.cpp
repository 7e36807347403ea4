/*
 * Builds its queries from two shared pieces of SQL: a SELECT that names the columns of a summary,
 * and a condition that leaves out finished and cancelled tasks. The picture has a query of its
 * own, so that a list never carries it.
 */
#include "BeadTaskSummary.h"

#include "store/database/Connection.h"

/// The rows without their long columns. Older files have other names for work in progress, and a task counts as begun
/// when something is done.
static const QString summaries =
    "SELECT id, title, note, group_id, source_artwork_doc_id, source_artwork_name, source_artwork_cloud_id, brand_key,"
    " brand_name, width, height, total_colors, completed_colors, total_beads, completed_beads, planned_at, started_at,"
    " completed_at, work_seconds, timer_started_at, created_at, updated_at,"
    " CASE WHEN status IN ('done', 'cancelled') THEN status"
    " WHEN status IN ('doing', 'paused') AND (completed_colors > 0 OR completed_beads > 0) THEN 'doing'"
    " ELSE 'todo' END AS status FROM bead_tasks";
// SQL applies this to the stored column, not to the status that the SELECT translates, so a task
// under an older name for work in progress counts as active too.
static const QString areActive = " WHERE status NOT IN ('done', 'cancelled')";

// With no beads counted the colours stand in: 3 of 12 give 0.25. Nothing to count gives 0 instead
// of a division by zero, and a done count above the total stays at 1.
double BeadTaskSummary::progress() const
{
    const int total = totalBeads < 1 ? totalColors : totalBeads;
    const int completed = totalBeads < 1 ? completedColors : completedBeads;
    return total < 1 ? 0 : std::clamp(double(completed) / total, 0.0, 1.0);
}

QList<BeadTaskSummary> beadTaskSummaries(Connection &connection)
{
    // The id settles ties, so tasks changed at the same moment keep a fixed order.
    return connection.list<BeadTaskSummary>(summaries + " ORDER BY updated_at DESC, id");
}

std::optional<BeadTaskSummary> beadTaskSummary(Connection &connection, const QString &id)
{
    return connection.first<BeadTaskSummary>(summaries + " WHERE id = ?", {id});
}

std::optional<QString> beadTaskThumbnail(Connection &connection, const QString &id)
{
    const QVariant thumbnail = connection.value("SELECT thumbnail_base64 FROM bead_tasks WHERE id = ?", {id});
    return thumbnail.isNull() ? std::nullopt : std::optional(thumbnail.toString());
}

int activeBeadTaskCount(Connection &connection)
{
    return connection.value("SELECT COUNT(*) FROM bead_tasks" + areActive).toInt();
}

std::optional<BeadTaskSummary> latestBeadTask(Connection &connection)
{
    return connection.first<BeadTaskSummary>(summaries + areActive + " ORDER BY updated_at DESC LIMIT 1", {});
}
