#pragma once

#include "api/client/Downloads.h"

#include <QObject>

class DocumentLibrary;
class HttpClient;

/// Brings the content of documents here that lie only on the server.
class CloudDocuments : public QObject {
    Q_OBJECT

public:
    CloudDocuments(HttpClient &client, const Session &session, const Deployment &deployment, DocumentLibrary &library)
        : m_client(client)
        , m_files(session, deployment)
        , m_library(library)
    {
    }

    /// Puts the content in the place of the document that only stands for it. Throws a Failure, and then changes
    /// nothing.
    [[nodiscard]] QCoro::Task<> fetch(QString documentId);
    /// Lets those fail that still wait for the server.
    void giveUp() { m_files.abort(); }

private:
    HttpClient &m_client;
    Downloads m_files;
    DocumentLibrary &m_library;
};
