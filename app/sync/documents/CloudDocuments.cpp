/*
 * Fetches content for documents that are only placeholders, and publication data for those already
 * here. Content comes through CloudContents and is written by functions of PlacedContent that run
 * on the library. To find the documents of an artwork, several placeholders are filled side by
 * side, sharing one Search that stops the rest after the first find or when the caller gives up.
 * This object may be gone after each wait, so a QPointer is checked before members are used again.
 */
#include "CloudDocuments.h"

#include "core/tasks/Attempt.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/CloudSync.h"
#include "sync/documents/PlacedContent.h"
#include "sync/exchange/AtOnce.h"
#include "sync/exchange/Exchange.h"

QCoro::Task<> CloudDocuments::fetch(QString documentId)
{
    const QPointer self(this);
    const auto state = co_await m_library.read(syncState, SyncEntity::document, documentId);
    if (!state)
        throw Failure("MISSING_SYNC_ID", "syncContentUnknown");
    if (!self)
        co_return;
    const CloudContent content = co_await m_contents.fetch(state->syncId);
    // The placeholder may have changed during the download; fillPlaceholder checks that itself.
    if (self)
        co_await m_library.change(fillPlaceholder, content, documentId);
}

// Shared by all lookInto tasks of one search.
struct CloudDocuments::Search {
    qint64 artworkId = 0;
    int timesGivenUp = 0;
    QStringList found{};
};

static QStringList placeholdersLike(Connection &connection, const ArtworkSummary &artwork)
{
    // A time is needed for the order below: that of publishing, else of creation, else now.
    const auto time = artwork.publishedAt.value_or(artwork.createdAt.value_or(QDateTime::currentDateTime()));
    // An unequal comparison is 0 for a match and sorts first. So a placeholder with the right
    // title and wrong size comes before one with the wrong title and right size, and the nearer
    // time decides between equals.
    return connection.list("SELECT id FROM documents WHERE doc_type = 'cloud' ORDER BY name != ?,"
                           " width != ? OR height != ?, abs(updated_at - ?)",
                           {artwork.title.trimmed(), artwork.gridCols, artwork.gridRows, time.toMSecsSinceEpoch()},
                           readId);
}

QCoro::Task<> CloudDocuments::lookInto(QString documentId, std::shared_ptr<Search> search)
{
    const QPointer self(this);
    // Another task may have found it before this one's turn.
    if (!search->found.isEmpty())
        co_return;
    try {
        co_await fetch(documentId);
    } catch (const Failure &failure) {
        // A failure that concerns only this document must not end the search, as the next
        // candidate may be the right one.
        if (endsExchange(failure))
            throw;
        qInfo("A document is left in the cloud: %s", failure.what());
    }
    // Compared with the count from the start of the search, so that candidates whose turn comes
    // after a giveUp do not go on.
    if (!self || search->timesGivenUp != m_contents.timesGivenUp())
        throw Failure("nobody waits for the documents any more");
    const QStringList found = co_await m_library.read(documentIdsForArtwork, search->artworkId);
    if (!found.isEmpty())
        search->found = found;
}

QCoro::Task<QStringList> CloudDocuments::fetchDocumentsOf(ArtworkSummary artwork)
{
    const QPointer self(this);
    // The count is taken before the first wait, so a giveUp while new works are being placed ends
    // the search too.
    const auto search = std::make_shared<Search>(Search{artwork.id, m_contents.timesGivenUp()});
    // Another computer may have sent it since this one last took anything from the cloud.
    co_await attempt(m_sync.placeNewWorks());
    if (!self)
        co_return {};
    const QStringList candidates = co_await m_library.read(placeholdersLike, artwork);
    co_await atOnce<QString>(candidates, [self, search](const QString &id) {
        if (!self)
            throw Failure("the program ends");
        return self->lookInto(id, search);
    });
    co_return search->found;
}

QCoro::Task<> CloudDocuments::learnPublication(QString documentId)
{
    const QPointer self(this);
    const auto state = co_await m_library.read(syncState, SyncEntity::document, documentId);
    // With cloudRev 0 the cloud has no version to learn from.
    if (!self || !state || state->cloudRev == 0)
        co_return;
    try {
        const CloudContent content = co_await m_contents.fetch(state->syncId);
        if (self)
            co_await m_library.change(::learnPublication, *state, content.version);
    } catch (const Failure &failure) {
        // Passed on where another try may help; otherwise it is only logged, and the document
        // stays as it is.
        if (mayWorkLater(failure))
            throw;
        qInfo("The cloud does not tell whether a document is published: %s", failure.what());
    }
}
