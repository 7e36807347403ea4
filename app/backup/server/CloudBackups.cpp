#include "CloudBackups.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "backup/file/BackupFormat.h"
#include "backup/history/LocalBackups.h"
#include "core/record/ListPage.h"

QCoro::Task<QList<BackupHistoryEntry>> CloudBackups::list()
{
    const QJsonObject answer = co_await m_client.getApi(ApiPath::backupList);
    QList<BackupHistoryEntry> entries;
    for (const QJsonValue listed : answer["list"].toArray()) {
        const QJsonObject backup = listed.toObject();
        BackupHistoryEntry entry = readRecord<BackupHistoryEntry>(backup);
        const QString serverId = backup["id"].toVariant().toString();
        entry.id = "cloud-" + serverId;
        entry.source = BackupSource::cloud;
        if (backup["id"].isDouble())
            entry.serverId = backup["id"].toInteger();
        entry.sizeBytes = backup["fileSize"].toInteger();
        entries += entry;
    }
    co_return entries;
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
