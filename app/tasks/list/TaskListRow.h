#pragma once

#include "tasks/groups/TaskGroups.h"
#include "tasks/records/BeadTaskSummary.h"

/// A bead task as its card tells of it.
struct ListedTask {
    Q_GADGET
    FIELD(BeadTaskSummary, task)
    /// What it is called without the number that tells it from others of the same pattern.
    FIELD(QString, name)
    FIELD(std::optional<int>, number)
    /// The pattern that it was made from is not in the library any more.
    FIELD(bool, lacksSource)
    /// From today to the day that it is planned for, while it is open. Negative when that has passed.
    FIELD(std::optional<int>, daysLeft)

    bool operator==(const ListedTask &) const = default;
};

/// The head of the tasks of one group, or of those without one.
struct TaskSection {
    Q_GADGET
    FIELD(std::optional<BeadTaskGroup>, group)
    /// Of all that are not cancelled, whatever is looked for.
    FIELD(int, taskCount)
    FIELD(int, doneCount)
    FIELD(QStringList, openIds)
    FIELD(QStringList, cancelledIds)
    FIELD(bool, isCollapsed)
    /// What stands for the tasks of a collapsed section.
    FIELD(QList<BeadTaskSummary>, strip)
    /// No task follows, although the section is open.
    FIELD(bool, isEmpty)

    bool operator==(const TaskSection &) const = default;
};

/// A line of the list: a section begins, or a task.
struct TaskListRow {
    Q_GADGET
    FIELD(QString, id)
    FIELD(std::optional<TaskSection>, section)
    FIELD(std::optional<ListedTask>, task)
    /// It belongs to a section, and ends it.
    FIELD(bool, isInSection)
    FIELD(bool, isLast)

    bool operator==(const TaskListRow &) const = default;
};
