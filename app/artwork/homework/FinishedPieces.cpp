/*
 * Finds the finished bead task to show for an artwork, if there is one.
 */
#include "FinishedPieces.h"

std::optional<FinishedPiece> finishedPiece(Connection &connection, qint64 artworkId, const QString &taskId)
{
    // The task id only sorts and does not filter: when it matches nothing, the task completed last
    // comes first.
    return connection.first<FinishedPiece>(
        "SELECT id AS task_id, work_seconds AS spent_seconds, total_beads, brand_key, brand_name FROM bead_tasks"
        " WHERE source_artwork_cloud_id = ? AND status = 'done' ORDER BY id = ? DESC, completed_at DESC LIMIT 1",
        {artworkId, taskId});
}
