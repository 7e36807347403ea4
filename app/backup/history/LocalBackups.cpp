/*
 * Keeps the list of backups in the profile's folder in step with the files that lie there. list()
 * starts from the noted entries, drops those whose file is gone, reads the head of files it
 * doesn't know, and notes the result if anything changed. keepLast() builds on it to mark a new
 * backup as made here and to delete surplus ones.
 */
#include "LocalBackups.h"

#include "backup/file/CheckedBackup.h"
#include "core/settings/KeptRecords.h"
#include "patterns/document/DocumentIds.h"

#include <QRegularExpression>

static const QString notesKey = QStringLiteral("qormu_full_backup_history_v1");
static const QString extension = QStringLiteral(".qormubackup");
static constexpr int mostBackups = 3;

QString backupFileName()
{
    // The six characters of an id keep two backups of the same second apart. removeUnfinished()
    // relies on this form, so both must change together.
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
    // The added ending hides the file from list(), which looks only for names that end in the
    // extension.
    return newFile() + ".passing";
}

void LocalBackups::keepLast(const QString &newFile)
{
    const QString newName = QFileInfo(newFile).fileName();
    // The new file is on disk already, so list() has added it, but not yet as made here.
    QList<BackupHistoryEntry> entries = list();
    for (BackupHistoryEntry &entry : entries)
        entry.isMadeHere = entry.isMadeHere || entry.fileName == newName;
    // Starts at 1 for the new backup. With older ones A, B and C, newest first, A makes 2, B 3 and
    // C 4, so C is deleted. If deleting fails, the entry stays.
    int count = 1;
    entries.removeIf([&](const BackupHistoryEntry &entry) {
        // By a clock that was put back, the new one may look like the oldest.
        const bool isOld = entry.isMadeHere && *entry.fileName != newName;
        return isOld && ++count > mostBackups && m_folder.remove(*entry.fileName);
    });
    note(entries);
}

/// What a run left behind that has ended in the middle.
void LocalBackups::removeUnfinished()
{
    // A file that is being written has six letters behind its name. Small ones, as in "backup", may be the user's.
    static const QRegularExpression name(
        R"(^qormu_backup_\d{8}_\d{6}_[0-9a-f]{6}\.qormubackup(\.passing|(\.passing)?\.(?![a-z]+$)[A-Za-z]{6})$)");
    for (const QFileInfo &file : m_folder.entryInfoList(QDir::Files)) {
        // Finished backups never match, as the pattern demands something behind the extension.
        // Whatever changed within the last hour may still be in use.
        if (name.match(file.fileName()).hasMatch() && file.lastModified().secsTo(QDateTime::currentDateTime()) > 3600)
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
        // A file without a readable head isn't noted, so it is tried again on each call.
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
    // Asked of the disk again, since the file may have gone after the list was made.
    if (name.isEmpty() || !m_folder.exists(name))
        throw Failure("no backup " + name, "backupRecordMissing");
    return m_folder.filePath(name);
}

void LocalBackups::note(const QList<BackupHistoryEntry> &entries)
{
    changeKeptRecords<BackupHistoryEntry>(m_preferences, notesKey,
                                          [&](QList<BackupHistoryEntry> &noted) { noted = entries; });
}
