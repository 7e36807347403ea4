/*
 * Stores the groups of bead tasks and the link from a task to its group. A group's place is its
 * sort_order: new groups go below the smallest one, and reordering numbers them afresh from 0.
 * Functions that read before they write do both in one transaction, so that names, ids and places
 * are checked against the rows they change.
 */
#include "TaskGroups.h"

#include "core/failure/Failure.h"
#include "store/database/Connection.h"
#include "tasks/records/BeadTask.h"

QList<BeadTaskGroup> beadTaskGroups(Connection &connection)
{
    return connection.list<BeadTaskGroup>("SELECT * FROM bead_task_groups ORDER BY sort_order, created_at, id");
}

static void checkName(const QList<BeadTaskGroup> &groups, const QString &name, const QString &ownId = {})
{
    // Leaving out ownId lets a group keep its name or change only its case, as from "cats" to
    // "Cats". The name must come trimmed, as the stored ones are.
    for (const BeadTaskGroup &group : groups) {
        if (group.id != ownId && group.name.compare(name, Qt::CaseInsensitive) == 0)
            throw Failure("there is a group " + name, "beadTaskGroupNameExists");
    }
}

BeadTaskGroup addTaskGroup(Connection &connection, const QString &name, const QString &note)
{
    return connection.transaction([&] {
        const QList<BeadTaskGroup> groups = beadTaskGroups(connection);
        BeadTaskGroup group;
        group.name = name.trimmed();
        checkName(groups, group.name);
        const QDateTime now = QDateTime::currentDateTimeUtc();
        // The id is the time in microseconds, counted up until it is free: two groups made in
        // millisecond 5 become group_5000 and group_5001.
        qint64 microseconds = now.toMSecsSinceEpoch() * 1000;
        const auto isTaken = [&](const BeadTaskGroup &other) { return other.id == group.id; };
        do
            group.id = "group_" + QString::number(microseconds++);
        while (std::ranges::any_of(groups, isTaken));
        group.note = note.trimmed();
        // The list is sorted, so its first group has the smallest number. With 0 and 1 there, the
        // new group gets -1, and no other row has to change.
        group.sortOrder = groups.isEmpty() ? 0 : groups.first().sortOrder - 1;
        group.createdAt = group.updatedAt = now;
        connection.store("bead_task_groups", group);
        return group;
    });
}

void renameTaskGroup(Connection &connection, const QString &id, const QString &name, const QString &note)
{
    connection.transaction([&] {
        checkName(beadTaskGroups(connection), name.trimmed(), id);
        connection.update(
            "bead_task_groups",
            {{"name", name.trimmed()}, {"note", note.trimmed()}, {"updated_at", QDateTime::currentMSecsSinceEpoch()}},
            "id = ?", {id});
    });
}

void orderTaskGroups(Connection &connection, const QStringList &ids)
{
    connection.transaction([&] {
        QStringList order = ids;
        // Groups that ids leaves out follow in their present order: [c] for a, b and c gives c, a,
        // b with the numbers 0, 1, 2. An unknown id updates no row but uses up a number.
        for (const BeadTaskGroup &group : beadTaskGroups(connection)) {
            if (!order.contains(group.id))
                order += group.id;
        }
        const qint64 now = QDateTime::currentMSecsSinceEpoch();
        for (qsizetype i = 0; i < order.size(); ++i)
            connection.execute("UPDATE bead_task_groups SET sort_order = ?, updated_at = ? WHERE id = ?",
                               {i, now, order[i]});
    });
}

void moveTaskGroup(Connection &connection, const QString &id, int places)
{
    connection.transaction([&] {
        QStringList order;
        for (const BeadTaskGroup &group : beadTaskGroups(connection))
            order += group.id;
        const qsizetype from = order.indexOf(id);
        const qsizetype to = from + places;
        // An unknown id gives from = -1, and one place further would be 0, which looks valid;
        // hence the check of from itself.
        if (from < 0 || to < 0 || to >= order.size())
            return;
        order.move(from, to);
        orderTaskGroups(connection, order);
    });
}

void deleteTaskGroup(Connection &connection, const QString &id)
{
    connection.transaction([&] {
        connection.execute("UPDATE bead_tasks SET group_id = NULL WHERE group_id = ?", {id});
        connection.execute("DELETE FROM bead_task_groups WHERE id = ?", {id});
    });
}

void deleteTaskGroupWithTasks(Connection &connection, const QString &id)
{
    connection.transaction([&] {
        // The tasks must go first: deleteTaskGroup empties their group_id, after which this query
        // would find none of them.
        deleteBeadTasks(connection, connection.list("SELECT id FROM bead_tasks WHERE group_id = ?", {id}, readId));
        deleteTaskGroup(connection, id);
    });
}

void moveTaskToGroup(Connection &connection, const QString &taskId, const std::optional<QString> &groupId)
{
    // Does not check here that the group exists. The list shows a task of an unknown group among
    // those without one.
    connection.update(
        "bead_tasks",
        {{"group_id", groupId ? QVariant(*groupId) : QVariant()}, {"updated_at", QDateTime::currentMSecsSinceEpoch()}},
        "id = ?", {taskId});
}
