/*
 * Passes each wish of the page to BeadTasks as a function with its arguments. The methods go
 * through change() and share the one action m_changing. What the page sends for "nothing", an
 * invalid day or an empty group, becomes an absent value on the way.
 */
#include "TaskChanges.h"

#include "tasks/groups/TaskGroups.h"
#include "tasks/progress/TaskProgress.h"
#include "tasks/records/BeadTask.h"
#include "tasks/records/BeadTasks.h"

template <class Work, class... Values> void TaskChanges::change(Work work, Values... values)
{
    // Captures copies of the function and its values, because the references that the caller
    // passed may be gone when the action uses them.
    m_changing.runEach([=, this] { return shared<BeadTasks>().change(work, values...); });
}

void TaskChanges::cancel(const QStringList &ids) { change(cancelTasks, ids); }
void TaskChanges::restore(const QStringList &ids) { change(restoreTasks, ids); }
void TaskChanges::remove(const QStringList &ids) { change(deleteBeadTasks, ids); }

void TaskChanges::edit(const QString &id, const QString &title, const QString &note, const QDateTime &plannedAt)
{
    change(editBeadTask, id, title, note, plannedAt.isValid() ? std::optional(plannedAt) : std::nullopt);
}

void TaskChanges::moveToGroup(const QString &id, const QString &groupId)
{
    // For an absent group moveTaskToGroup writes NULL, whereas an empty id would be stored as if
    // it were a group.
    change(moveTaskToGroup, id, groupId.isEmpty() ? std::nullopt : std::optional(groupId));
}

void TaskChanges::addGroup(const QString &name, const QString &note) { change(addTaskGroup, name, note); }
void TaskChanges::renameGroup(const QString &id, const QString &name, const QString &note)
{
    change(renameTaskGroup, id, name, note);
}
void TaskChanges::moveGroup(const QString &id, int step) { change(moveTaskGroup, id, step); }
void TaskChanges::removeGroup(const QString &id) { change(deleteTaskGroup, id); }
void TaskChanges::removeGroupWithTasks(const QString &id) { change(deleteTaskGroupWithTasks, id); }
