#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "sync/documents/CloudContents.h"

class CloudSync;
class DocumentLibrary;

/// Brings the content of documents here that lie only in the cloud.
class CloudDocuments : public QObject {
    Q_OBJECT

public:
    CloudDocuments(HttpClient &client, const Session &session, const Deployment &deployment, CloudSync &sync,
                   DocumentLibrary &library)
        : m_contents(client, session, deployment)
        , m_sync(sync)
        , m_library(library)
    {
    }

    /// Puts the content in the place of the document that only stands for it, and waits for no exchange. Throws a
    /// Failure, and then changes nothing.
    [[nodiscard]] QCoro::Task<> fetch(QString documentId);
    /// The documents that are published as this artwork, when none of those with content here is. Which one it is, only
    /// the content tells, so all may have to be fetched: the likeliest first. Throws a Failure when they can't be.
    [[nodiscard]] QCoro::Task<QStringList> fetchDocumentsOf(ArtworkSummary artwork);
    /// Learns whether another computer has published the document. Nothing else of it changes.
    [[nodiscard]] QCoro::Task<> learnPublication(QString documentId);
    /// Lets those fail that still wait for the server.
    void giveUp() { m_contents.giveUp(); }

private:
    struct Search;
    [[nodiscard]] QCoro::Task<> lookInto(QString documentId, std::shared_ptr<Search> search);

    CloudContents m_contents;
    CloudSync &m_sync;
    DocumentLibrary &m_library;
};
