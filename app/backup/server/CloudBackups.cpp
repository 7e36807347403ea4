#include "CloudBackups.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "backup/file/BackupFormat.h"
#include "backup/history/LocalBackups.h"

QCoro::Task<QList<BackupHistoryEntry>> CloudBackups::list()
{
    QList<BackupHistoryEntry> backups = co_await fetchList<BackupHistoryEntry>(m_client, ApiPath::backupList);
    for (BackupHistoryEntry &backup : backups) {
        backup.id = "cloud-" + backup.id;
        backup.source = BackupSource::cloud;
    }
    co_return backups;
}

QCoro::Task<> CloudBackups::upload(QString file, BackupCounts counts, WorkProgress progress)
{
    const QList<FormPart> form{{"projects", QByteArray::number(counts.projects), {}},
                               {"tasks", QByteArray::number(counts.tasks), {}},
                               {"beads", QByteArray::number(counts.beads), {}},
                               {"file", {}, backupFileName() + ".json", file},
                               {"version", BackupFormat::version, {}}};
    const QJsonObject answer = co_await m_client.upload(ApiPath::backupCreate, form, progress);
    if (answer["fileUrl"].toString().isEmpty())
        throw Failure("the server did not tell where the backup lies", "backupUploadFailed");
}

QCoro::Task<> CloudBackups::download(BackupHistoryEntry entry, QString file, WorkProgress progress)
{
    if (entry.fileUrl.value_or(QString()).isEmpty())
        throw Failure("the server does not tell where the backup lies", "backupRecordMissing");
    // The list tells the size, while an answer that is packed for its way does not.
    Downloads::Report report;
    if (progress.report && entry.sizeBytes > 0)
        report = [progress, size = double(entry.sizeBytes)](qint64 bytes) {
            progress.report(std::min(1.0, double(bytes) / size));
        };
    co_await m_files.fetchTo(file, *entry.fileUrl, BackupFormat::largestFile, report);
}
