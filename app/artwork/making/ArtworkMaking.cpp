#include "ArtworkMaking.h"

#include "account/signin/LoginPrompt.h"
#include "api/ApiObjects.h"
#include "artwork/making/LocalCopy.h"
#include "beads/BeadObjects.h"
#include "community/artworks/ArtworkImport.h"
#include "community/artworks/ArtworkPrices.h"
#include "components/ComponentObjects.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "components/layers/LoadingOverlay.h"
#include "core/failure/TextKey.h"
#include "core/tasks/InBackground.h"
#include "patterns/colors/ColorUsage.h"
#include "patterns/rendering/FramePicture.h"

ArtworkMaking::ArtworkMaking(ApiObjects &api, ComponentObjects &components, DocumentLibrary &library,
                             BeadObjects &beads, ArtworkPrices &prices, ArtworkImport &import, LoginPrompt &loginPrompt)
    : m_api(api)
    , m_components(components)
    , m_library(library)
    , m_beads(beads)
    , m_prices(prices)
    , m_import(import)
    , m_loginPrompt(loginPrompt)
{
}

void ArtworkMaking::use(const ArtworkSummary &artwork) { run(&ArtworkMaking::useInEditor, artwork); }
void ArtworkMaking::makeTask(const ArtworkSummary &artwork) { run(&ArtworkMaking::makeBeadTask, artwork); }
void ArtworkMaking::openSheet(const ArtworkSummary &artwork) { run(&ArtworkMaking::openPatternSheet, artwork); }
void ArtworkMaking::viewBeads(const ArtworkSummary &artwork) { run(&ArtworkMaking::openBeadViewer, artwork); }

void ArtworkMaking::offerDownload(const ArtworkSummary &artwork)
{
    m_components.layers.open("Tessellane.Artwork/DownloadSheet", {{"artwork", QVariant::fromValue(artwork)}});
}

void ArtworkMaking::run(Action action, const ArtworkSummary &artwork)
{
    if (m_running == 0)
        runAlone(attempt(action, artwork, m_running = ++m_started));
}

QCoro::Task<> ArtworkMaking::attempt(Action action, ArtworkSummary artwork, int number)
{
    const QPointer self(this);
    try {
        co_await (this->*action)(artwork);
    } catch (const Failure &failure) {
        if (self)
            tellFailure(m_components.layers, failure);
    }
    if (self && m_running == number)
        m_running = 0;
}

void ArtworkMaking::tell(const QString &textKey) { m_components.layers.tell(textKey); }

QCoro::Task<std::optional<Artwork>> ArtworkMaking::askFor(qint64 artworkId)
{
    const QPointer self(this);
    const QVariant before = m_api.auth.uuid();
    const QString reason = m_components.language.translate("loginPromptMessage");
    const bool isIn = co_await m_loginPrompt.loginPrompt(reason, LoginPrompt::GuestsToo);
    if (!isIn || !self || m_api.auth.uuid() != before)
        co_return std::nullopt;
    const Artwork artwork = co_await m_api.artworks.fetchArtwork(artworkId);
    co_return self ? std::optional(artwork) : std::nullopt;
}

QCoro::Task<std::optional<PatternDocument>> ArtworkMaking::waitFor(QCoro::Task<PatternDocument> import)
{
    LoadingOverlay overlay(m_components.layers, LoadingOverlay::MayGiveUp);
    connect(&overlay, &LoadingOverlay::givenUp, this, [this] { m_running = 0; });
    // Queued, because the overlay goes with this wait.
    connect(&overlay, &LoadingOverlay::givenUp, &m_import, &ArtworkImport::giveUp, Qt::QueuedConnection);
    co_return co_await overlay.waitFor(std::move(import));
}

QCoro::Task<> ArtworkMaking::useInEditor(ArtworkSummary shown)
{
    const QPointer self(this);
    const LanguageController &language = m_components.language;
    Router &router = m_components.router;
    const auto present = co_await askFor(shown.id);
    if (!present)
        co_return;
    const ArtworkSummary &artwork = *present;
    if (artwork.fileSize < 1) {
        tell("artworkNoSourceFile");
        co_return;
    }
    const QString title = artwork.title.trimmed();
    QString question = language.translate("artworkUseConfirm",
                                          {{"title", title.isEmpty() ? language.translate("artworkUntitled") : title}});
    QString label = "artworkImport";
    const QVariantMap price{{"count", m_prices.due(artwork)}};
    if (m_prices.due(artwork) > 0) {
        question += "\n\n" + language.translate("artworkUseCostHint", price);
        label = textKeyWith("artworkGetForPrice", price);
    } else if (!m_api.artworks.isOwn(artwork)) {
        question += "\n\n" + language.translate(artwork.downloadPrice > 0 ? "artworkPaidHint" : "artworkUseFreeHint");
    }
    if (!co_await confirm(m_components.layers, "artworkUse", question, label) || !self)
        co_return;
    const int page = router.pages()->topId();
    const auto isAwaited = [&] { return self && router.pages()->topId() == page; };
    const auto imported = co_await waitFor(m_import.importOthersArtwork(artwork, {ProjectRight::edit}));
    if (!imported || !isAwaited())
        co_return;
    // Whoever turns back at the question for his beads leaves nothing in the library.
    const auto document = co_await m_beads.brandAdaptation.adaptWhenNeeded(*imported);
    if (!document || !isAwaited())
        co_return;
    co_await m_library.save(*document);
    if (isAwaited())
        router.push("editorDocument", {{"docId", document->id}, {"hasChosenBeads", true}});
}

QCoro::Task<> ArtworkMaking::makeBeadTask(ArtworkSummary artwork)
{
    const QPointer self(this);
    const bool isOwn = m_api.artworks.isOwn(artwork);
    const QString obstacle = artwork.hasAnimation                     ? "artworkTaskAnimated"
        : artwork.fileSize < 1                                        ? "artworkNoSourceFile"
        : !isOwn && !artwork.allowBlueprint && !artwork.allowDownload ? "artworkTaskForbidden"
                                                                      : "";
    if (!obstacle.isEmpty()) {
        tell(obstacle);
        co_return;
    }
    const auto present = co_await askFor(artwork.id);
    if (!present)
        co_return;
    artwork = *present;
    const QString copyId = (co_await m_library.read(localCopies, artwork, isOwn)).value(0);
    // What is there already costs nothing.
    if (!self || (copyId.isEmpty() && !co_await m_prices.agree(artwork, "beadTaskCreate")) || !self)
        co_return;
    const int page = m_components.router.pages()->topId();
    std::optional<PatternDocument> document;
    if (!copyId.isEmpty()) {
        co_await m_library.change(finalizeDocuments, QStringList(copyId));
    } else {
        QList<ProjectRight> rights;
        if (isOwn || artwork.allowBlueprint)
            rights += ProjectRight::build;
        if (isOwn || artwork.allowDownload)
            rights += ProjectRight::edit;
        document = co_await waitFor(isOwn ? m_import.importPublishedArtwork(artwork)
                                          : m_import.importOthersArtwork(artwork, rights));
        if (!document)
            co_return;
    }
    if (!self || m_components.router.pages()->topId() != page)
        co_return;
    // Whoever turns back leaves nothing in the library.
    m_components.router.push("beadTaskCreate", {{"docId", document ? document->id : copyId}},
                             document ? QVariant::fromValue(*document) : QVariant());
}

QCoro::Task<> ArtworkMaking::openPatternSheet(ArtworkSummary artwork)
{
    return openPattern(artwork, "artworkActionBeadBlueprint", "export", {{"group", "blueprint"}});
}

QCoro::Task<> ArtworkMaking::openBeadViewer(ArtworkSummary artwork)
{
    return openPattern(artwork, "beadViewerOpen", "toolBeadsArtwork", {{"artworkId", artwork.id}});
}

QCoro::Task<> ArtworkMaking::openPattern(ArtworkSummary artwork, QString titleKey, QString routeName,
                                         QVariantMap values)
{
    const QPointer self(this);
    const auto present = co_await askFor(artwork.id);
    if (!present || !co_await m_prices.agree(*present, titleKey) || !self)
        co_return;
    const int page = m_components.router.pages()->topId();
    const auto document = co_await waitFor(m_import.importOthersArtwork(*present, {ProjectRight::build}));
    if (!document)
        co_return;
    const auto isEmpty = [document] {
        return colorUsageList(document->colors, flattenFirstFrame(*document)).isEmpty();
    };
    if (co_await inBackground(isEmpty))
        throw Failure("the artwork is empty", "artworkEmpty");
    if (self && m_components.router.pages()->topId() == page)
        m_components.router.push(routeName, values, QVariant::fromValue(*document));
}
