#include "BeadTaskSummary.h"

#include "store/database/Connection.h"

// Old files hold other names for work in progress, so the finished ones are named.
static const QString activeTasks = " FROM bead_tasks WHERE status NOT IN ('done', 'cancelled')";

double BeadTaskSummary::progress() const
{
    const int total = totalBeads < 1 ? totalColors : totalBeads;
    const int completed = totalBeads < 1 ? completedColors : completedBeads;
    return total < 1 ? 0 : std::clamp(double(completed) / total, 0.0, 1.0);
}

int activeBeadTaskCount(Connection &connection) { return connection.value("SELECT COUNT(*)" + activeTasks).toInt(); }

std::optional<BeadTaskSummary> latestBeadTask(Connection &connection)
{
    return connection.first<BeadTaskSummary>("SELECT *" + activeTasks + " ORDER BY updated_at DESC LIMIT 1", {});
}
