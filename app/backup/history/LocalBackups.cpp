#include "LocalBackups.h"

#include "backup/file/CheckedBackup.h"
#include "core/settings/KeptRecords.h"
#include "patterns/document/DocumentIds.h"

static const QString notesKey = QStringLiteral("qormu_full_backup_history_v1");
static const QString extension = QStringLiteral(".qormubackup");
static constexpr int mostBackups = 3;

QString backupFileName()
{
    return "qormu_backup_" + QDateTime::currentDateTime().toString("yyyyMMdd_HHmmss_") + newId().first(6);
}

LocalBackups::LocalBackups(const QDir &profile, Preferences &preferences)
    : m_folder(profile.filePath("backups"))
    , m_preferences(preferences)
{
}

QString LocalBackups::newFile() const { return m_folder.filePath(backupFileName() + extension); }

QString LocalBackups::passingFile() const
{
    m_folder.mkpath(".");
    return newFile() + ".passing";
}

void LocalBackups::keepLast(const QString &newFile)
{
    QList<BackupHistoryEntry> entries = list();
    // By a clock that was put back, the new one may look like the oldest.
    const QString newName = QFileInfo(newFile).fileName();
    for (qsizetype i = entries.size() - 1; i >= 0 && entries.size() > mostBackups; --i) {
        const QString name = *entries[i].fileName;
        if (name != newName && m_folder.remove(name))
            entries.removeAt(i);
    }
    note(entries);
}

/// What a run left behind that has ended in the middle.
void LocalBackups::removeUnfinished()
{
    for (const QFileInfo &file : m_folder.entryInfoList({'*' + extension + ".*"}, QDir::Files)) {
        if (file.lastModified().secsTo(QDateTime::currentDateTime()) > 3600)
            m_folder.remove(file.fileName());
    }
}

QList<BackupHistoryEntry> LocalBackups::list()
{
    auto entries = keptRecords<BackupHistoryEntry>(m_preferences, notesKey);
    if (!m_folder.exists() || !m_folder.isReadable()) // nobody knows whether the files are gone
        return entries;
    removeUnfinished();
    const QStringList files = m_folder.entryList({'*' + extension}, QDir::Files);
    const qsizetype removed = entries.removeIf(
        [&](const BackupHistoryEntry &entry) { return !files.contains(entry.fileName.value_or(QString())); });
    bool isChanged = removed > 0;
    for (const QString &file : files) {
        if (std::ranges::find(entries, file, &BackupHistoryEntry::fileName) != entries.end())
            continue;
        if (const auto head = readBackupHead(m_folder.filePath(file))) {
            BackupHistoryEntry entry;
            entry.id = newId();
            entry.createdAt = head->createdAt;
            entry.sizeBytes = QFileInfo(m_folder.filePath(file)).size();
            entry.counts = head->counts;
            entry.fileName = file;
            entries += entry;
            isChanged = true;
        }
    }
    std::ranges::stable_sort(entries, std::greater(), &BackupHistoryEntry::createdAt);
    if (isChanged)
        note(entries);
    return entries;
}

QString LocalBackups::fileOf(const BackupHistoryEntry &entry) const
{
    const QString name = entry.fileName.value_or(QString());
    if (name.isEmpty() || !m_folder.exists(name))
        throw Failure("no backup " + name, "backupRecordMissing");
    return m_folder.filePath(name);
}

void LocalBackups::note(const QList<BackupHistoryEntry> &entries)
{
    changeKeptRecords<BackupHistoryEntry>(m_preferences, notesKey,
                                          [&](QList<BackupHistoryEntry> &noted) { noted = entries; });
}
