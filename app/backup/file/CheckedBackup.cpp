/*
 * Examines a backup without restoring it. Both functions feed the entries from readBackupEntries()
 * to BackupHead, which collects what the file says of itself. checkBackup() reads the whole file
 * and also tries the rows, counting patterns that can't be read and throwing for damage elsewhere.
 * readBackupHead() stops after the first piece and so tells nothing about the rest.
 */
#include "CheckedBackup.h"

#include "backup/file/BackupFormat.h"
#include "backup/file/RestoredRows.h"
#include "patterns/document/DocumentRows.h"

namespace {

/// What the file says of itself.
class BackupHead {
public:
    void take(const BackupEntry &entry)
    {
        const QByteArray text = entry.value.toByteArray();
        if (entry.place == "type")
            m_backup.kind = text == BackupFormat::full ? CheckedBackup::Full
                : text == BackupFormat::projects       ? CheckedBackup::Projects
                                                       : CheckedBackup::Other;
        else if (entry.place == "version")
            m_version = text;
        else if (entry.place == "createdAt")
            m_backup.createdAt = parseDateTime(QString::fromUtf8(text)).value_or(m_backup.createdAt);
        else if (entry.place == "counts")
            m_backup.counts = readRecord<BackupCounts>(QJsonObject::fromVariantMap(entry.value.toMap()));
    }

    CheckedBackup result() const
    {
        CheckedBackup backup = m_backup;
        backup.isLegacy = majorVersion() < BackupFormat::majorVersion;
        return backup;
    }

    void refuseNewer() const
    {
        // Only the major number counts: "3.9" is accepted and "4.0" is refused.
        if (m_backup.kind == CheckedBackup::Full && majorVersion() > BackupFormat::majorVersion)
            throw Failure("the backup has version " + QString::fromUtf8(m_version), "backupFileNewer");
    }

private:
    int majorVersion() const
    {
        bool isNumber = false;
        const int number = m_version.split('.').first().toInt(&isNumber);
        // A version that is missing or no number counts as 1, which makes the backup a legacy one.
        return isNumber ? number : 1;
    }

    CheckedBackup m_backup{.createdAt = QDateTime::currentDateTime()};
    QByteArray m_version;
};

} // namespace

// Tries the row with the reader for its kind and drops the result. Rows of other sections count as
// readable.
static bool isReadable(const BackupSection &section, const QVariantMap &row)
{
    try {
        if (section.place == BackupPlace::documents)
            readDocumentRow(row);
        else if (section.place == BackupPlace::frames)
            readFrameRow(row);
        else if (section.place == BackupPlace::layers)
            readLayerRow(row);
        return true;
    } catch (const RecordError &) {
        return false;
    }
}

CheckedBackup checkBackup(const QString &libraryFile, const QString &path, const Progress &progress)
{
    Connection connection(libraryFile);
    const RestoredRows rows(connection);
    BackupHead head;
    bool hasProjects = false;
    int damagedPatterns = 0;
    std::optional<RecordError> damage;
    const auto take = [&](const BackupEntry &entry) {
        head.take(entry);
        if (!entry.isRow())
            return;
        head.refuseNewer(); // before anything in it looks damaged
        try {
            bool isWhole = true;
            rows.visit(entry, [&](const BackupSection &section, const QVariantMap &row) {
                // After the first unreadable row the others are not tried, but the visit goes on
                // and can still throw. A pattern with three broken layers thus adds 1 to the count
                // below.
                isWhole = isWhole && isReadable(section, row);
            });
            hasProjects = hasProjects || RestoredRows::isProject(entry);
            damagedPatterns += int(!isWhole);
        } catch (const RecordError &error) {
            if (entry.place == BackupPlace::sync) // without its state on the server a pattern is still all there
                return;
            // The type may stand after the rows. Until it is known, the error is kept, and it is
            // thrown at the end if the file turns out to be a backup.
            if (head.result().kind != CheckedBackup::Other)
                throw;
            damage = error; // unless it is other JSON with the same names, which may be told at the end
        }
    };
    readBackupEntries(path, take, progress);
    // Needed again for a file without rows, or with its version after them.
    head.refuseNewer();
    CheckedBackup backup = head.result();
    if (damage && backup.kind != CheckedBackup::Other)
        throw *damage;
    // Entries in the form of projects make a backup legacy, whatever its version says.
    backup.isLegacy = backup.isLegacy || hasProjects;
    backup.damagedPatterns = damagedPatterns;
    return backup;
}

std::optional<CheckedBackup> readBackupHead(const QString &path)
{
    BackupHead head;
    // It stands in the first piece that is read.
    const Progress untilSecondPiece{{}, [pieces = 0]() mutable { return ++pieces > 1; }};
    try {
        readBackupEntries(
            path, [&](const BackupEntry &entry) { head.take(entry); }, untilSecondPiece);
    } catch (const Canceled &) {
    } catch (const Failure &) {
        return std::nullopt;
    }
    const CheckedBackup backup = head.result();
    return backup.kind == CheckedBackup::Full ? std::optional(backup) : std::nullopt;
}
