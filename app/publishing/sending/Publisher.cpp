#include "Publisher.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/client/LostAnswer.h"
#include "community/artworks/ArtworkImport.h"
#include "components/layers/FailureToast.h"
#include "core/json/JsonText.h"
#include "core/settings/Preferences.h"
#include "core/tasks/Attempt.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"

#include <QPromise>
#include <QScopeGuard>

static QString keyOfTry(const QString &documentId) { return "unanswered_publication_" + documentId; }

Publisher::Publisher(Artworks &artworks, Albums &albums, DocumentLibrary &library, Preferences &preferences,
                     Layers &layers, const LanguageController &language)
    : m_artworks(artworks)
    , m_albums(albums)
    , m_library(library)
    , m_preferences(preferences)
    , m_layers(layers)
    , m_language(language)
{
    connect(&artworks, &Artworks::removed, this,
            [this](const QVariant &id) { runAlone(attempt(m_library.change(forgetArtwork, id.toLongLong()))); });
    // A review may end while nobody looks, and only then can the document be published again.
    connect(&artworks, &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!values.contains("status"))
            return;
        const PublishState state = publishStateOf(readRecord<ArtworkSummary>(values).status);
        runAlone(attempt(m_library.change(followArtwork, id.toLongLong(), state)));
    });
}

QCoro::Task<> Publisher::settle(QString documentId)
{
    const QPointer self(this);
    co_await m_underWay.value(documentId);
    if (self)
        co_await linkEarlierTry(documentId);
    if (self)
        co_await findForgottenArtwork(documentId);
}

/// To another user of this computer, a work that only its author sees looks deleted.
QCoro::Task<> Publisher::findForgottenArtwork(QString documentId)
{
    const QPointer self(this);
    const DocumentSummary document = (co_await m_library.read(presentDocuments, QStringList(documentId))).first();
    if (!self || document.publishState != PublishState::local || document.artworkId.value_or(0) < 1)
        co_return;
    try {
        const Artwork artwork = co_await m_artworks.fetchArtwork(*document.artworkId);
        if (self && artwork.isOwner)
            co_await m_library.changeWorkflow(documentId, {.publishState = publishStateOf(artwork.status)});
    } catch (const ApiException &error) {
        if (error.code() != Artworks::isGone)
            throw;
    }
}

QCoro::Task<qint64> Publisher::publish(Publication publication)
{
    const QPointer self(this);
    const QString id = publication.document.id;
    if (m_underWay.contains(id))
        throw Failure("it is being published already", "publishUnderWay");
    QPromise<void> underWay;
    underWay.start();
    m_underWay[id] = underWay.future();
    const auto ended = qScopeGuard([&] {
        if (self)
            self->m_underWay.remove(id);
        underWay.finish();
    });
    co_return co_await send(std::move(publication));
}

QCoro::Task<qint64> Publisher::send(Publication publication)
{
    const QPointer self(this);
    if (!publication.artworkId) {
        // What the user has written since the earlier try counts.
        publication.artworkId = co_await linkEarlierTry(publication.document.id);
        if (!self)
            co_return 0;
    }
    const qint64 artworkId = co_await (publication.artworkId ? update(publication) : publishNew(publication));
    if (self)
        co_await sortIntoAlbum(publication, artworkId);
    co_return artworkId;
}

QCoro::Task<qint64> Publisher::publishNew(Publication publication)
{
    const QPointer self(this);
    const PatternDocument &document = publication.document;
    const auto present = co_await m_library.read(presentDocuments, QStringList(document.id));
    if (artworkToUpdate(present.first()))
        throw Failure("it was published elsewhere meanwhile", "publishThereAlready");
    PublicationTry sent{.title = publication.fields["title"].toString(),
                        .width = document.width,
                        .height = document.height,
                        .workflow = workflowAfterPublishing(document, PublishState::reviewing, 0)};
    for (const ArtworkSummary &artwork : (co_await m_artworks.fetchMyWorks(1, 20)).items)
        sent.latestId = std::max(sent.latestId, artwork.id);
    if (!self)
        co_return 0;
    m_preferences.storeOrThrow(keyOfTry(document.id), QString::fromUtf8(writeJson(writeRecord(sent))));

    qint64 artworkId = 0;
    std::optional<ApiException> failure;
    try {
        artworkId = co_await m_artworks.publish(publication.fields, publication.project);
    } catch (const ApiException &error) {
        failure = error;
    }
    if (self && failure && !isAnswerLost(*failure))
        m_preferences.remove(keyOfTry(document.id));
    else if (self && artworkId < 1) {
        try {
            artworkId = (co_await findArtwork(sent)).value_or(0);
        } catch (const Failure &error) {
            qInfo("Nobody knows whether the artwork is there: %s", error.what());
        }
    }
    if (failure && artworkId < 1)
        throw *failure;
    if (!self)
        co_return artworkId;
    if (failure)
        emit m_artworks.added();
    if (artworkId > 0)
        sent.workflow.artworkId = artworkId;
    co_await link(document.id, sent.workflow);
    co_return artworkId;
}

QCoro::Task<qint64> Publisher::update(Publication publication)
{
    const QPointer self(this);
    const qint64 id = *publication.artworkId;
    const ArtworkSummary artwork = co_await m_artworks.update(id, publication.fields, publication.project);
    if (self)
        co_await link(publication.document.id,
                      workflowAfterPublishing(publication.document, publishStateOf(artwork.status), id));
    co_return id;
}

std::optional<PublicationTry> Publisher::earlierTry(const QString &documentId) const
{
    const auto stored = m_preferences.text(keyOfTry(documentId));
    return stored ? std::optional(readRecord<PublicationTry>(parseJson(stored->toUtf8()).toObject())) : std::nullopt;
}

QCoro::Task<std::optional<qint64>> Publisher::linkEarlierTry(QString documentId)
{
    const QPointer self(this);
    auto sent = earlierTry(documentId);
    if (!sent)
        co_return std::nullopt;
    const auto artworkId = co_await findArtwork(*sent);
    if (self && artworkId) {
        sent->workflow.artworkId = artworkId;
        co_await link(documentId, sent->workflow);
    }
    co_return artworkId;
}

QCoro::Task<std::optional<qint64>> Publisher::findArtwork(PublicationTry sent)
{
    const QPointer self(this);
    const ListPage<ArtworkSummary> latest = co_await m_artworks.fetchMyWorks(1, 20);
    for (const ArtworkSummary &artwork : latest.items) {
        const bool isAlike = artwork.id > sent.latestId && artwork.title == sent.title && artwork.gridCols == sent.width
            && artwork.gridRows == sent.height;
        // A copy of the pattern may have been published meanwhile.
        if (self && isAlike && (co_await m_library.read(documentIdsForArtwork, artwork.id)).isEmpty())
            co_return artwork.id;
    }
    co_return std::nullopt;
}

QCoro::Task<> Publisher::link(QString documentId, DocumentWorkflow workflow)
{
    const QPointer self(this);
    try {
        co_await m_library.changeWorkflow(documentId, workflow);
        if (self)
            m_preferences.remove(keyOfTry(documentId));
    } catch (const Failure &failure) {
        qWarning("Document %s does not know its artwork yet: %s", qPrintable(documentId), failure.what());
    }
}

QCoro::Task<> Publisher::sortIntoAlbum(Publication publication, qint64 artworkId)
{
    const QPointer self(this);
    const auto &[wanted, former] = std::tie(publication.albumId, publication.formerAlbumId);
    if (wanted == former || artworkId < 1)
        co_return;
    try {
        co_await m_albums.moveWork(artworkId, former, wanted);
    } catch (const Failure &failure) {
        if (self)
            tellFailure(m_layers, m_language, failure, "artworkPublishAlbumSyncFailed");
    }
}
