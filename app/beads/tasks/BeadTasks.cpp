/*
 * Keeps a number of active bead tasks that follows the stored table.
 */
#include "BeadTasks.h"

#include "beads/tasks/BeadTaskSummary.h"

BeadTasks::BeadTasks(Database &database, QObject *parent)
    : StoredSubject(database, {"bead_tasks"}, parent)
    , m_activeCount([this] { return read(activeBeadTaskCount); })
{
    m_activeCount.follow(*this);
}
