#pragma once

#include "api/client/Downloads.h"
#include "store/sync/KnownVersions.h"

#include <QObject>

class HttpClient;

/// A document as the cloud has it. Its ids may be those of another computer.
struct CloudContent {
    PatternDocument document;
    qint64 cloudRev = 0;
    KnownVersion version;
};

/// Fetches what documents in the cloud hold.
class CloudContents : public QObject {
    Q_OBJECT

public:
    CloudContents(HttpClient &client, const Session &session, const Deployment &deployment)
        : m_client(client)
        , m_files(session, deployment)
    {
    }

    /// Throws a Failure.
    [[nodiscard]] QCoro::Task<CloudContent> fetch(QString syncId);
    /// Whether the cloud has the document, outside of its recycle bin.
    [[nodiscard]] QCoro::Task<bool> has(QString syncId);
    /// Lets those fail that still wait for the server.
    void giveUp() { m_files.abort(); }
    int timesGivenUp() const { return m_files.timesAborted(); }

private:
    HttpClient &m_client;
    Downloads m_files;
};
