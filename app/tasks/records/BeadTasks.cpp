/*
 * Ties the subject to the three task tables and keeps its active count following them.
 */
#include "BeadTasks.h"

#include "tasks/records/BeadTaskSummary.h"

BeadTasks::BeadTasks(Database &database, QObject *parent)
    : StoredSubject(database, {"bead_tasks", "bead_task_colors", "bead_task_groups"}, parent)
    , m_activeCount([this] { return read(activeBeadTaskCount); })
{
    m_activeCount.follow(*this);
}
