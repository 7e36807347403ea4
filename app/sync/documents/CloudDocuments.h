#pragma once

#include "sync/documents/CloudContents.h"

class DocumentLibrary;

/// Brings the content of documents here that lie only in the cloud. It waits for no exchange.
class CloudDocuments : public QObject {
    Q_OBJECT

public:
    CloudDocuments(HttpClient &client, const Session &session, const Deployment &deployment, DocumentLibrary &library)
        : m_contents(client, session, deployment)
        , m_library(library)
    {
    }

    /// Puts the content in the place of the document that only stands for it. Throws a Failure, and then changes
    /// nothing.
    [[nodiscard]] QCoro::Task<> fetch(QString documentId);
    /// Lets those fail that still wait for the server.
    void giveUp() { m_contents.giveUp(); }

private:
    CloudContents m_contents;
    DocumentLibrary &m_library;
};
