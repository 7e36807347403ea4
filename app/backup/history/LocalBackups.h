#pragma once

#include "backup/history/BackupHistoryEntry.h"

#include <QDir>

class Preferences;

/// The backups in the program's own folder: the last ones that were made here, and whatever the user has put there. The
/// files decide which there are; the preferences spare reading them, and tell which ones the program may delete.
class LocalBackups {
public:
    LocalBackups(const QDir &profile, Preferences &preferences);

    /// Where they lie, as the user knows it.
    QString place() const { return QDir::toNativeSeparators(m_folder.absolutePath()); }
    /// A place for the next one.
    QString newFile() const;
    /// A place for one on its way to or from the server. Whoever takes it removes it, unless the program ends first.
    QString passingFile() const;
    /// To be called when it is written. Removes the oldest others when more than three were made here.
    void keepLast(const QString &newFile);

    /// The newest first.
    QList<BackupHistoryEntry> list();
    /// Throws a Failure when it is gone.
    QString fileOf(const BackupHistoryEntry &entry) const;

private:
    void note(const QList<BackupHistoryEntry> &entries);
    void removeUnfinished();

    QDir m_folder;
    Preferences &m_preferences;
};

/// The name of a backup that is made now, without an extension.
QString backupFileName();
