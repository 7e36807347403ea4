#pragma once

#include "core/record/Record.h"

class Connection;

/// Bead tasks that the user keeps together.
struct BeadTaskGroup {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, name)
    FIELD(QString, note)
    /// Smaller ones come first; may be negative.
    FIELD(int, sortOrder)
    FIELD(QDateTime, createdAt)
    FIELD(QDateTime, updatedAt)

    bool operator==(const BeadTaskGroup &) const = default;
};

/// Stands for the tasks without a group where the id of one could stand.
inline const QString ungroupedTasks = QStringLiteral("__ungrouped__");

/// In the order that the user gave them.
QList<BeadTaskGroup> beadTaskGroups(Connection &connection);

// Two groups cannot share a name, whatever the case of its letters: these throw a Failure then.

/// Makes the first group. Gives it back.
BeadTaskGroup addTaskGroup(Connection &connection, const QString &name, const QString &note);
void renameTaskGroup(Connection &connection, const QString &id, const QString &name, const QString &note);

/// The groups that are named come in this order, before all others.
void orderTaskGroups(Connection &connection, const QStringList &ids);
/// By so many places, which are negative towards the first one. Nothing where there are too few.
void moveTaskGroup(Connection &connection, const QString &id, int places);
/// Its tasks stay, without a group.
void deleteTaskGroup(Connection &connection, const QString &id);
void deleteTaskGroupWithTasks(Connection &connection, const QString &id);

/// An absent group takes the task out of the one it is in.
void moveTaskToGroup(Connection &connection, const QString &taskId, const std::optional<QString> &groupId);
