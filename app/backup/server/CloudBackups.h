#pragma once

#include "api/client/Downloads.h"
#include "backup/history/BackupHistoryEntry.h"
#include "core/tasks/WorkProgress.h"

class HttpClient;

/// The backups that the user keeps on the server. Each throws a Failure.
class CloudBackups {
public:
    CloudBackups(HttpClient &client, const Session &session, const Deployment &deployment)
        : m_client(client)
        , m_files(session, deployment)
    {
    }

    [[nodiscard]] QCoro::Task<QList<BackupHistoryEntry>> list();
    [[nodiscard]] QCoro::Task<> upload(QString file, BackupCounts counts, WorkProgress progress);
    [[nodiscard]] QCoro::Task<> download(BackupHistoryEntry entry, QString file, WorkProgress progress);
    /// Lets the downloads fail that are under way.
    void giveUp() { m_files.abort(); }

private:
    HttpClient &m_client;
    Downloads m_files;
};
