/*
 * Sorts the tasks into rows whenever the order or the tasks are set, and identifies each row by
 * its task's code.
 */
#include "TaskRows.h"

#include "people/rewards/RewardTask.h"

static QString codeOf(const QVariant &row) { return row.toMap()["task"].value<RewardTask>().code; }

TaskRows::TaskRows(QObject *parent)
    : ListRows(codeOf, parent)
{
}

void TaskRows::setOrder(Order order)
{
    m_order = order;
    arrange();
}

void TaskRows::setTasks(const QVariantList &tasks)
{
    m_tasks = tasks;
    arrange();
}

void TaskRows::arrange()
{
    QList<RewardTask> ordered;
    QStringList groups;
    for (const QVariant &task : std::as_const(m_tasks)) {
        ordered += task.value<RewardTask>();
        // Codes are only added, so a task claimed later keeps its place among the first.
        if (ordered.last().claimable)
            m_claimable += ordered.last().code;
        if (!groups.contains(ordered.last().groupName))
            groups += ordered.last().groupName;
    }
    // With ClaimableFirst, A claimed, B open and C claimable get 2, 1 and 0, which shows C, B, A.
    // AsSent gives 0 to all, and the stable sort leaves them as they came.
    const auto place = [&](const RewardTask &task) -> qsizetype {
        if (m_order == ByGroup)
            return groups.indexOf(task.groupName);
        return m_order == AsSent || m_claimable.contains(task.code) ? 0 : task.claimed ? 2 : 1;
    };
    std::ranges::stable_sort(ordered, {}, place);

    QVariantList rows;
    for (qsizetype i = 0; i < ordered.size(); ++i) {
        const bool beginsGroup = m_order == ByGroup && (i == 0 || ordered[i].groupName != ordered[i - 1].groupName);
        QVariantMap row{{"task", QVariant::fromValue(ordered[i])}};
        if (beginsGroup)
            row["group"] = ordered[i].groupName;
        rows += row;
    }
    showAll(rows);
    emit changed();
}
