#pragma once

#include <QHash>
#include <QStringList>

class Connection;

// Before there were bead tasks, each document noted itself how far it was built.

/// Those that have become no task yet.
QStringList documentsWithOldTasks(Connection &connection);

/// What older versions did not store.
struct OldTaskNames {
    /// How a document without a name is called.
    QString unnamed;
    /// Those of the brands, by their keys.
    QHash<QString, QString> brands;
};
/// Makes a task of such a document, if it holds any beads and has none. Afterwards it is no old one any more, so that
/// the task does not come back when the user deletes it.
void takeOverOldTask(Connection &connection, const QString &documentId, const OldTaskNames &names);
