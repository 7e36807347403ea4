/*
 * Turns the stored tasks into the rows that the page shows. taskListContent reads what is needed
 * at once; answer() then works in memory, so a new search or grouping needs no further read. It
 * gives the tasks their name, number and days left, counts them, picks the urgent ones, sorts, and
 * fills either sections by group or one flat list.
 */
#include "TaskListQuery.h"

#include "store/database/Connection.h"
#include "tasks/pieces/TaskNumbers.h"

#include <QRegularExpression>

TaskListContent taskListContent(Connection &connection)
{
    // Finds tasks whose document is no longer stored. The first condition leaves out those that
    // name no document, be it empty or NULL, as NULL <> '' is not true in SQL.
    const QStringList withoutSource = connection.list("SELECT id FROM bead_tasks WHERE source_artwork_doc_id <> ''"
                                                      " AND source_artwork_doc_id NOT IN (SELECT id FROM documents)",
                                                      {}, readId);
    return {beadTaskSummaries(connection), beadTaskGroups(connection), {withoutSource.begin(), withoutSource.end()}};
}

static ListedTask listed(const BeadTaskSummary &task, const QHash<QString, int> &numbers, QDate today)
{
    ListedTask listed;
    listed.task = task;
    listed.name = task.title;
    // This number stands unless the title brings its own below.
    if (const auto number = numbers.constFind(task.id); number != numbers.cend())
        listed.number = *number;
    const QString source = task.sourceArtworkName.trimmed();
    static const QRegularExpression numbered(QStringLiteral("^ · (\\d+)$"));
    // "Cat · 3" made from "Cat" is listed as "Cat" with the number 3. "Cats" or "Cat · 3b" keeps
    // its whole title. If the digits overflow an int, the name is still cut, but the number from
    // above stays.
    if (!source.isEmpty() && task.title.startsWith(source)) {
        if (const auto match = numbered.match(task.title.mid(source.size())); match.hasMatch()) {
            listed.name = source;
            bool isNumber = false;
            if (const int number = match.captured(1).toInt(&isNumber); isNumber)
                listed.number = number;
        }
    }
    // Days are counted in local time, as the user sees the calendar: -1 is yesterday, 0 today, 1
    // tomorrow. A task that is not open has no days left, so it cannot become late.
    if (task.plannedAt && task.isOpen())
        listed.daysLeft = int(today.daysTo(task.plannedAt->toLocalTime().date()));
    return listed;
}

bool TaskListQuery::isShown(const BeadTaskSummary &task) const
{
    // Without a chosen state, cancelled tasks are hidden; they appear only when that state is
    // chosen.
    if (status ? task.status != *status : task.status == BeadTaskStatus::cancelled)
        return false;
    const QString wanted = search.trimmed();
    return wanted.isEmpty() || task.title.contains(wanted, Qt::CaseInsensitive)
        || task.sourceArtworkName.contains(wanted, Qt::CaseInsensitive)
        || task.brandName.contains(wanted, Qt::CaseInsensitive);
}

/// What the user works on comes first.
static int rankOf(const ListedTask *task)
{
    static constexpr BeadTaskStatus order[] = {BeadTaskStatus::doing, BeadTaskStatus::todo, BeadTaskStatus::done,
                                               BeadTaskStatus::cancelled};
    return int(std::ranges::find(order, task->task.status) - order);
}

static QDateTime madeAt(const ListedTask *task) { return task->task.createdAt; }

static QList<BeadTaskSummary> stripOf(QList<const ListedTask *> tasks)
{
    // Sorts its own copy of the list. Equal numbers are told apart by the time of creation.
    std::ranges::sort(tasks, {}, [](const ListedTask *task) { return std::pair(task->number, madeAt(task)); });
    QList<BeadTaskSummary> strip;
    for (const ListedTask *task : tasks)
        strip += task->task;
    return strip;
}

void TaskListQuery::addSection(QList<TaskListRow> &rows, const std::optional<BeadTaskGroup> &group,
                               const QList<const ListedTask *> &tasks) const
{
    TaskSection section;
    section.group = group;
    QList<const ListedTask *> active;
    QList<const ListedTask *> shown;
    for (const ListedTask *task : tasks) {
        // Asked before cancelled tasks are skipped, so that they can still get rows when their
        // state is chosen. The counts below ignore the search: one task doing, one done and one
        // cancelled give a taskCount of 2 and a doneCount of 1.
        if (isShown(task->task))
            shown += task;
        if (task->task.status == BeadTaskStatus::cancelled) {
            section.cancelledIds += task->task.id;
            continue;
        }
        active += task;
        section.doneCount += task->task.status == BeadTaskStatus::done;
        if (task->task.isOpen())
            section.openIds += task->task.id;
    }
    // A narrowed list drops sections without a match. Otherwise an empty group stays visible, and
    // only the section for tasks without a group vanishes when it has none at all.
    if (shown.isEmpty() && (isNarrowed() || (!group && tasks.isEmpty())))
        return;
    section.taskCount = int(active.size());
    const QString id = group ? group->id : ungroupedTasks;
    section.isCollapsed = collapsed.contains(id);
    // Must come after the check above, which would otherwise take a collapsed section for one
    // without matches. The strip holds the tasks that are not cancelled, whatever the search.
    if (section.isCollapsed) {
        section.strip = stripOf(active);
        shown.clear();
    }
    section.isEmpty = shown.isEmpty() && !section.isCollapsed;
    // The prefix keeps the id of a heading apart from the ids of task rows.
    rows += {"section " + id, section, {}, true, false};
    for (const ListedTask *task : shown)
        rows += {task->task.id, {}, *task, true, false};
    // This is the heading itself if no task rows follow it.
    rows.last().isLast = true;
}

TaskListQuery::Answer TaskListQuery::answer(const TaskListContent &content, QDate today) const
{
    Answer answer;
    const QHash<QString, int> numbers = taskNumbers(content.tasks);
    QSet<QString> groupIds;
    for (const BeadTaskGroup &each : content.groups)
        groupIds += each.id;

    QList<ListedTask> all;
    for (const BeadTaskSummary &task : content.tasks) {
        all += listed(task, numbers, today);
        all.last().lacksSource = content.withoutSource.contains(task.id);
        answer.counts.doing += task.status == BeadTaskStatus::doing;
        answer.counts.todo += task.status == BeadTaskStatus::todo;
        answer.counts.done += task.status == BeadTaskStatus::done;
        answer.counts.cancelled += task.status == BeadTaskStatus::cancelled;
        // Taken whatever the query says, so that a search or a chosen state does not hide what is
        // due.
        if (all.last().daysLeft && *all.last().daysLeft <= 0)
            answer.today += {task.id, {}, all.last(), false, false};
    }
    answer.counts.all = answer.counts.doing + answer.counts.todo + answer.counts.done;
    // The most overdue comes first, as in -3, -1, 0; BeadTaskList::isLate looks at the first one
    // only.
    std::ranges::stable_sort(answer.today, {}, [](const TaskListRow &row) { return *row.task->daysLeft; });

    QList<const ListedTask *> ordered;
    // The pointers are taken only now that the list is complete, since appending to it could move
    // its elements.
    for (const ListedTask &task : all)
        ordered += &task;
    // The sort is stable, so tasks of the same state keep the order in which they were read. The
    // flat list puts the newest first instead. The lists by group below inherit the order.
    if (isGrouped)
        std::ranges::stable_sort(ordered, {}, rankOf);
    else
        std::ranges::stable_sort(ordered, std::ranges::greater(), madeAt);
    // Whoever is in a group that is gone would be seen nowhere.
    QHash<QString, QList<const ListedTask *>> byGroup;
    for (const ListedTask *task : ordered) {
        const QString id = task->task.groupId.value_or(ungroupedTasks);
        byGroup[groupIds.contains(id) ? id : ungroupedTasks] += task;
    }

    if (isGrouped) {
        for (const BeadTaskGroup &each : content.groups)
            addSection(answer.rows, each, byGroup.value(each.id));
        addSection(answer.rows, {}, byGroup.value(ungroupedTasks));
        return answer;
    }
    // An id without tasks gives an empty list here. ungroupedTasks works like the id of a group,
    // because the tasks without one were filed under it.
    for (const ListedTask *task : group.isEmpty() ? ordered : byGroup.value(group)) {
        if (isShown(task->task))
            answer.rows += {task->task.id, {}, *task, false, false};
    }
    return answer;
}
