#pragma once

#include "tasks/list/TaskListRow.h"

#include <QDate>

/// All bead tasks, as the page shows them.
struct TaskListContent {
    /// The last changed one first.
    QList<BeadTaskSummary> tasks;
    QList<BeadTaskGroup> groups;
    /// Those whose pattern is not in the library any more.
    QSet<QString> withoutSource;
};
TaskListContent taskListContent(Connection &connection);

/// How many tasks there are of each kind, whatever is looked for.
struct TaskCounts {
    Q_GADGET
    FIELD(int, all)
    FIELD(int, doing)
    FIELD(int, todo)
    FIELD(int, done)
    /// These do not count towards "all".
    FIELD(int, cancelled)

    bool operator==(const TaskCounts &) const = default;
};

/// What the user wants to see of his bead tasks. Cancelled ones are shown only when he asks for them.
struct TaskListQuery {
    QString search;
    /// All but the cancelled ones when absent.
    std::optional<BeadTaskStatus> status;
    bool isGrouped = true;
    QSet<QString> collapsed;
    /// In a list without sections, the only group that is shown; empty for all.
    QString group;

    struct Answer {
        QList<TaskListRow> rows;
        TaskCounts counts;
        /// Open ones that are planned for today or were for an earlier day, the most urgent first.
        QList<TaskListRow> today;
    };
    Answer answer(const TaskListContent &content, QDate today) const;

    bool isNarrowed() const { return status || !search.trimmed().isEmpty(); }

private:
    bool isShown(const BeadTaskSummary &task) const;
    void addSection(QList<TaskListRow> &rows, const std::optional<BeadTaskGroup> &group,
                    const QList<const ListedTask *> &tasks) const;
};
