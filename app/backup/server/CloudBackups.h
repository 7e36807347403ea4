#pragma once

#include "api/client/Downloads.h"
#include "backup/history/BackupHistoryEntry.h"
#include "core/tasks/Progress.h"

class HttpClient;

/// The backups that the user keeps on the server. Each throws a Failure.
class CloudBackups {
public:
    CloudBackups(HttpClient &client, const Session &session, const Deployment &deployment)
        : m_client(client)
        , m_session(session)
        , m_files(session, deployment)
    {
    }

    [[nodiscard]] QCoro::Task<QList<BackupHistoryEntry>> list();
    /// When no answer comes, the list tells whether the server has it.
    [[nodiscard]] QCoro::Task<> upload(QString file, BackupCounts counts, Progress progress);
    [[nodiscard]] QCoro::Task<> download(BackupHistoryEntry entry, QString file, Progress progress);
    /// Lets the downloads fail that are under way.
    void giveUp() { m_files.abort(); }

    std::chrono::milliseconds pauseBetweenLooks = std::chrono::seconds(5);

private:
    [[nodiscard]] QCoro::Task<> send(QString file, BackupCounts counts, Progress progress);

    HttpClient &m_client;
    const Session &m_session;
    Downloads m_files;
};
