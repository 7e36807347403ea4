#include "ArtworkDocuments.h"

#include "account/signin/LoginPrompt.h"
#include "api/session/AuthNotifier.h"
#include "beads/adaptation/BrandAdaptation.h"
#include "community/artworks/ArtworkImport.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/layers/LoadingOverlay.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "library/actions/LibraryActions.h"
#include "patterns/document/CompareDocuments.h"
#include "store/documents/DocumentList.h"
#include "store/documents/DocumentPublication.h"
#include "sync/documents/CloudDocuments.h"

#include <QScopeGuard>

ArtworkDocuments::ArtworkDocuments(const AuthNotifier &auth, LoginPrompt &loginPrompt, LibraryActions &actions,
                                   ArtworkImport &artworks, BrandAdaptation &adaptation, CloudDocuments &cloud,
                                   DocumentLibrary &library, Router &router, Layers &layers)
    : m_auth(auth)
    , m_loginPrompt(loginPrompt)
    , m_actions(actions)
    , m_artworks(artworks)
    , m_adaptation(adaptation)
    , m_cloud(cloud)
    , m_library(library)
    , m_router(router)
    , m_layers(layers)
{
}

void ArtworkDocuments::open(const ArtworkSummary &artwork) { run(artwork, &ArtworkDocuments::openAsItIs); }
void ArtworkDocuments::edit(const ArtworkSummary &artwork) { run(artwork, &ArtworkDocuments::openToEdit); }

void ArtworkDocuments::run(const ArtworkSummary &artwork, Opening opening)
{
    const auto once = [](QPointer<ArtworkDocuments> self, ArtworkSummary artwork, Opening opening) -> QCoro::Task<> {
        const auto ended = qScopeGuard([&] {
            if (self)
                self->end(artwork.id);
        });
        co_await (self->*opening)(artwork);
    };
    if (m_opening.contains(artwork.id))
        return;
    m_opening += artwork.id;
    emit openingChanged();
    runTelling(m_layers, once(this, artwork, opening));
}

void ArtworkDocuments::end(qint64 artworkId)
{
    if (m_opening.remove(artworkId))
        emit openingChanged();
}

template <class Result>
QCoro::Task<std::optional<Result>> ArtworkDocuments::waitFor(qint64 artworkId, QCoro::Task<Result> task)
{
    LoadingOverlay overlay(m_layers, LoadingOverlay::MayGiveUp);
    connect(&overlay, &LoadingOverlay::givenUp, this, [=, this] { end(artworkId); });
    overlay.onceGivenUp(&m_artworks, &ArtworkImport::giveUp);
    overlay.onceGivenUp(&m_cloud, &CloudDocuments::giveUp);
    co_return co_await overlay.waitFor(std::move(task));
}

QCoro::Task<PatternDocument> ArtworkDocuments::fetchProject(ArtworkSummary artwork)
{
    return m_artworks.fetchProject(artwork.id, sizeOf(artwork));
}

QCoro::Task<> ArtworkDocuments::openAsItIs(ArtworkSummary artwork)
{
    const StillHere isAwaited(m_router, this);
    try {
        const QString id = co_await findDocument(artwork);
        if (!isAwaited())
            co_return;
        if (!id.isEmpty()) {
            co_await m_actions.openDocument(id);
            co_return;
        }
        const PatternDocument project = co_await fetchProject(artwork);
        if (isAwaited())
            co_await makeAndOpen(artwork, project);
    } catch (const Failure &failure) {
        if (isAwaited())
            throw;
        qInfo("An artwork that nobody waits for does not open: %s", failure.what());
    }
}

/// Another program on this profile may have made one meanwhile. Returns the id of the document that is there now.
static QString addOnce(Connection &connection, const PatternDocument &document)
{
    const QStringList present = documentIdsForArtwork(connection, document.artworkId.value_or(0));
    if (!present.isEmpty())
        return present.first();
    saveDocument(connection, document);
    return document.id;
}

QCoro::Task<> ArtworkDocuments::makeAndOpen(ArtworkSummary artwork, PatternDocument project)
{
    const StillHere isAwaited(m_router, this);
    // Whoever turns back at the question for his beads leaves nothing in the library.
    auto document = co_await m_adaptation.adaptWhenNeeded(documentOf(artwork, project));
    if (!document || !isAwaited())
        co_return;
    document->updatedAt = QDateTime::currentDateTime();
    const QString id = co_await m_library.change(addOnce, *document);
    if (isAwaited())
        m_router.push("editorDocument", {{"docId", id}, {"hasChosenBeads", true}});
}

/// The document with what the community has of it. It stays the same one in the library.
static PatternDocument withProject(PatternDocument document, const PatternDocument &project,
                                   const ArtworkSummary &artwork)
{
    document.width = project.width;
    document.height = project.height;
    document.colors = project.colors;
    document.frames = project.frames;
    document.thumbnail = project.thumbnail;
    document.publishedPicture = project.publishedPicture;
    document.beadBrandKey.reset(); // it may have been published with other beads
    document.paletteAdaptedAt.reset();
    // An editor that still has the old picture must not save it over this one.
    document.revision = std::max(document.revision + 1, artwork.currentVersionNo);
    document.publishedRevision = document.revision;
    document.updatedAt = QDateTime::currentDateTime();
    document.sourceType = DocumentSourceType::original;
    return document;
}

/// Whether the document has changed since it was published, or the community has another version than that. What it has
/// may look different from the start, as layers are merged and beads replaced for it.
static bool isDraft(const PatternDocument &document, const PatternDocument &project)
{
    const bool isDrawnIn = document.publishState == PublishState::published
        && document.revision > document.publishedRevision.value_or(document.revision);
    return isDrawnIn
        || (DocumentPublication::of(document).knowsPicture() ? document.publishedPicture != project.publishedPicture
                                                             : documentDiffers(document, project));
}

QCoro::Task<> ArtworkDocuments::openToEdit(ArtworkSummary artwork)
{
    const QPointer self(this);
    const StillHere isAwaited(m_router, this);
    if (!m_auth.state().user) { // whoever signs in now may be somebody else
        co_await m_loginPrompt.loginPrompt(m_layers.language().translate("loginPromptMessage"), LoginPrompt::GuestsToo);
        co_return;
    }
    if (artwork.fileSize <= 0)
        throw Failure("the artwork has no project file", "artworkImportNoFile");

    const auto project = co_await waitFor(artwork.id, fetchProject(artwork));
    if (!project || !isAwaited())
        co_return;
    const auto found = co_await waitFor(artwork.id, findDocument(artwork, project->id));
    if (!found || !isAwaited())
        co_return;
    const QString &id = *found;
    if (id.isEmpty()) {
        co_await makeAndOpen(artwork, *project);
        co_return;
    }
    const bool isHere = co_await m_actions.haveContent({id});
    if (!isHere || !isAwaited())
        co_return;
    auto document = co_await m_library.load(id);
    if (!document || !isAwaited())
        co_return;

    if (co_await inBackground([=] { return isDraft(*document, *project); })) {
        if (!isAwaited())
            co_return;
        const QVariant answer = co_await m_layers.ask("Tessellane.Library/ArtworkEditDraftConflictDialog");
        if (!answer.isValid() || !isAwaited())
            co_return;
        if (answer == "useCloud")
            co_await m_library.save(withProject(*document, *project, artwork));
    }
    const PublishState state = publishStateOf(artwork.status);
    // So that it updates this work when it is next published.
    if (self && artworkToUpdate(*document) != artwork.id)
        co_await m_library.changeWorkflow(
            id, {.designStage = DesignStage::done, .publishState = state, .artworkId = artwork.id});
    else if (self && document->publishState != state)
        co_await m_library.changeWorkflow(id, {.publishState = state});
    if (isAwaited())
        co_await m_actions.openDocument(id);
}

QCoro::Task<QString> ArtworkDocuments::findDocument(ArtworkSummary artwork, QString projectId)
{
    const QPointer self(this);
    const QStringList linked = co_await m_library.read(documentIdsForArtwork, artwork.id);
    if (!self || !linked.isEmpty())
        co_return linked.value(0);
    // It may not know its work. But one that belongs to another work stays with that.
    const QList<DocumentSummary> published = co_await m_library.read(summariesOf, QStringList(projectId));
    if (!self || (!published.isEmpty() && !artworkToUpdate(published.first())))
        co_return projectId;
    const QStringList fetched = co_await m_cloud.fetchDocumentsOf(artwork);
    co_return fetched.value(0);
}
