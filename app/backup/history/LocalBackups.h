#pragma once

#include "backup/history/BackupHistoryEntry.h"

#include <QDir>

class Preferences;

/// The last backups in the program's own folder. The files there decide; the preferences only spare reading them.
class LocalBackups {
public:
    LocalBackups(const QDir &profile, Preferences &preferences);

    /// Where they lie, as the user knows it.
    QString place() const { return QDir::toNativeSeparators(m_folder.absolutePath()); }
    /// A place for the next one.
    QString newFile() const;
    /// A place for one on its way to or from the server. Whoever takes it removes it, unless the program ends first.
    QString passingFile() const;
    /// To be called when it is written. Removes the oldest others when there are more than three.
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
