/*
 * Lists, uploads and fetches the backups on the server as coroutines. The list does double duty:
 * upload() reads it before sending, and if the answer gets lost, it reads it again to see whether
 * a new entry with the same counts has turned up. Only if none is found does the caller get the
 * error of the sending.
 */
#include "CloudBackups.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/client/LostAnswer.h"
#include "api/session/Session.h"
#include "backup/file/BackupFormat.h"
#include "backup/history/LocalBackups.h"

#include <QCoro/QCoroTimer>

// Twelve looks have eleven pauses between them, so with pauses of 5 seconds the search goes on for
// at least 55 seconds.
static constexpr int mostLooks = 12;

QCoro::Task<QList<BackupHistoryEntry>> CloudBackups::list()
{
    QList<BackupHistoryEntry> backups = co_await fetchList<BackupHistoryEntry>(m_client, ApiPath::backupList);
    for (BackupHistoryEntry &backup : backups) {
        // Since upload() gets both of its lists from here, it compares ids that have the same
        // prefix.
        backup.id = "cloud-" + backup.id;
        backup.source = BackupSource::cloud;
    }
    co_return backups;
}

QCoro::Task<> CloudBackups::upload(QString file, BackupCounts counts, Progress progress)
{
    const QPointer client(&m_client); // lasts as long as this
    const int session = m_session.number();
    QStringList earlier;
    // This has to happen before the sending, or the new backup could not be told from older ones.
    // If the list fails, nothing is sent.
    for (const BackupHistoryEntry &backup : co_await list())
        earlier += backup.id;
    // The members may be gone after the wait, so it ends here quietly, with nothing sent.
    if (!client)
        co_return;
    // A catch block cannot contain co_await, so the error is kept here and the looks follow below.
    std::optional<ApiException> failure;
    try {
        co_await send(file, counts, progress);
        co_return;
    } catch (const ApiException &error) {
        if (!isAnswerLost(error))
            throw;
        failure = error;
    }
    // Storing a large one may take the server longer than its answer may take.
    const int looks = failure->textKey() == "apiUploadTimeout" ? mostLooks : 1;
    for (int look = 0; look < looks; ++look) {
        if (look > 0)
            co_await QCoro::sleepFor(pauseBetweenLooks);
        progress.reach(1);
        if (!client || session != m_session.number()) // whose list would it be?
            break;
        try {
            for (const BackupHistoryEntry &backup : co_await list()) {
                // Equal counts alone prove nothing, as an older backup of an unchanged library has
                // them, too.
                if (!earlier.contains(backup.id) && backup.counts == counts)
                    co_return;
            }
        } catch (const ApiException &error) { // the next look may tell
            qInfo("Nobody knows whether the backup is there: %s", error.what());
        }
    }
    // Also reached when the session changed. It is the error of the upload, not that of a failed
    // look.
    throw *failure;
}

QCoro::Task<> CloudBackups::send(QString file, BackupCounts counts, Progress progress)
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

QCoro::Task<> CloudBackups::download(BackupHistoryEntry entry, QString file, Progress progress)
{
    if (entry.fileUrl.value_or(QString()).isEmpty())
        throw Failure("the server does not tell where the backup lies", "backupRecordMissing");
    // The list tells the size, while an answer that is packed for its way does not.
    Downloads::Report report;
    // Without a size there is nothing to divide by, so the report stays empty.
    if (progress.report && entry.sizeBytes > 0)
        report = [progress, size = double(entry.sizeBytes)](qint64 bytes) {
            // More bytes than the list told must not exceed the whole: 1200 of 1000 give 1.0,
            // while 250 give 0.25.
            progress.report(std::min(1.0, double(bytes) / size));
        };
    co_await m_files.fetchTo(file, *entry.fileUrl, BackupFormat::largestFile, report);
}
