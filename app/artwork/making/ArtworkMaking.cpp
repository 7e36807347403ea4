/*
 * Carries out what a user wants to make of a published artwork: edit it, start a bead task, open
 * its pattern sheet or view its beads. run() admits one action at a time and attempt() reports its
 * failure. Each action asks for an account and the current artwork through askFor(), settles the
 * price, imports the pattern and ends by opening a page. Since the user can leave or give up
 * during any wait, the actions check isAwaited before they go on to something he would notice.
 */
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
#include "components/navigation/StillHere.h"
#include "core/failure/TextKey.h"
#include "core/tasks/InBackground.h"
#include "patterns/colors/ColorUsage.h"
#include "patterns/rendering/FramePicture.h"
#include "sync/documents/CloudDocuments.h"

ArtworkMaking::ArtworkMaking(ApiObjects &api, ComponentObjects &components, DocumentLibrary &library,
                             CloudDocuments &cloud, BeadObjects &beads, ArtworkPrices &prices, ArtworkImport &import,
                             LoginPrompt &loginPrompt)
    : m_api(api)
    , m_components(components)
    , m_library(library)
    , m_cloud(cloud)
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
    // Only opens the sheet, without run(), so it works while another action is under way.
    m_components.layers.open("Tessellane.Artwork/DownloadSheet", {{"artwork", QVariant::fromValue(artwork)}});
}

void ArtworkMaking::run(Action action, const ArtworkSummary &artwork)
{
    // Zero means that nothing runs; a request during another action is dropped. The number is set
    // before attempt() begins, because presentWish() reads it there. Numbers keep rising, so a
    // late end of an old action cannot be mistaken for that of a new one.
    if (m_running == 0)
        runAlone(attempt(action, artwork, m_running = ++m_started));
}

ArtworkMaking::IsAwaited ArtworkMaking::presentWish() const
{
    // Remembers the action number and the session of this moment. The wish ends when isHere()
    // fails, when the action was given up or replaced, or when the session is another. isHere() is
    // asked first, so the members are read only if it holds.
    return [this, isHere = StillHere(m_components.router, this), action = m_running, session = m_api.session.number()] {
        return isHere() && m_running == action && m_api.session.number() == session;
    };
}

QCoro::Task<> ArtworkMaking::attempt(Action action, ArtworkSummary artwork, int number)
{
    const QPointer self(this);
    const IsAwaited isAwaited = presentWish();
    try {
        co_await (this->*action)(artwork, isAwaited);
    } catch (const Failure &failure) {
        // Nobody waits for an abandoned action any more, so its failure is not shown.
        if (isAwaited())
            tellFailure(m_components.layers, failure);
    }
    // If action 3 was given up and 4 has started, the end of 3 must leave m_running at 4.
    if (self && m_running == number)
        m_running = 0;
}

template <class Result> QCoro::Task<std::optional<Result>> ArtworkMaking::waitFor(QCoro::Task<Result> import)
{
    LoadingOverlay overlay(m_components.layers, LoadingOverlay::MayGiveUp);
    // Resetting the number at once makes isAwaited false for the waiting action and lets the user
    // start another one without waiting for the end of this one.
    connect(&overlay, &LoadingOverlay::givenUp, this, [this] { m_running = 0; });
    // The overlay does not know which of the two is at work, so both are told to stop. Callers see
    // an empty result as the sign to leave.
    overlay.onceGivenUp(&m_import, &ArtworkImport::giveUp);
    overlay.onceGivenUp(&m_cloud, &CloudDocuments::giveUp);
    co_return co_await overlay.waitFor(std::move(import));
}

QCoro::Task<std::optional<Artwork>> ArtworkMaking::askFor(qint64 artworkId, PatternUse use, IsAwaited isAwaited)
{
    const QString reason = m_components.language.translate("loginPromptMessage");
    // Guests will do here; a full account is not demanded.
    const bool isIn = co_await m_loginPrompt.loginPrompt(reason, LoginPrompt::GuestsToo);
    if (!isIn || !isAwaited())
        co_return std::nullopt;
    const auto artwork = co_await waitFor(m_api.artworks.fetchArtwork(artworkId));
    if (!artwork || !isAwaited())
        co_return std::nullopt;
    // Checked on the artwork just fetched, since the summary that the page showed may be out of
    // date.
    m_import.check(*artwork, use);
    co_return artwork;
}

QCoro::Task<> ArtworkMaking::useInEditor(ArtworkSummary shown, IsAwaited isAwaited)
{
    const LanguageController &language = m_components.language;
    Router &router = m_components.router;
    const auto present = co_await askFor(shown.id, PatternUse::edit, isAwaited);
    if (!present)
        co_return;
    const ArtworkSummary &artwork = *present;
    const QString title = artwork.title.trimmed();
    QString question = language.translate("artworkUseConfirm",
                                          {{"title", title.isEmpty() ? language.translate("artworkUntitled") : title}});
    QString label = "artworkImport";
    const QVariantMap price{{"count", m_prices.due(artwork)}};
    // Three cases: something is due, and the question and the button name the price; nothing is
    // due for another user's work, and the hint depends on whether it has a price at all; or the
    // work is his own, and no hint is added.
    if (m_prices.due(artwork) > 0) {
        question += "\n\n" + language.translate("artworkUseCostHint", price);
        label = textKeyWith("artworkGetForPrice", price);
    } else if (!m_api.artworks.isOwn(artwork)) {
        question += "\n\n" + language.translate(artwork.downloadPrice > 0 ? "artworkPaidHint" : "artworkUseFreeHint");
    }
    // The way to the editor is cleared before the import, so that a refusal there ends the action
    // with nothing fetched. Both questions wait for the user, hence a check after each.
    if (!co_await confirm(m_components.layers, "artworkUse", question, label) || !isAwaited()
        || !co_await router.makeWay("editorDocument") || !isAwaited())
        co_return;
    const auto imported = co_await waitFor(m_import.importOthersArtwork(artwork, PatternUse::edit, isAwaited));
    if (!imported || !isAwaited())
        co_return;
    // Whoever turns back at the question for his beads leaves nothing in the library.
    const auto document = co_await m_beads.brandAdaptation.adaptWhenNeeded(*imported);
    if (!document || !isAwaited())
        co_return;
    // The editor gets only the id, so the document has to be in the library before the page opens.
    // If the user leaves during the saving, the document stays saved and just the page is not
    // opened.
    co_await m_library.save(*document);
    if (isAwaited())
        router.push("editorDocument", {{"docId", document->id}, {"hasChosenBeads", true}});
}

QCoro::Task<> ArtworkMaking::makeBeadTask(ArtworkSummary shown, IsAwaited isAwaited)
{
    m_import.check(shown, PatternUse::task); // nobody signs in for what cannot be
    const auto present = co_await askFor(shown.id, PatternUse::task, isAwaited);
    if (!present)
        co_return;
    const ArtworkSummary &artwork = *present;
    const bool isOwn = m_api.artworks.isOwn(artwork);
    // value(0) gives an empty id when there is no copy. That id decides the rest: with a copy,
    // neither the price question nor an import follows.
    QString copyId = (co_await m_library.read(localCopies, artwork, isOwn)).value(0);
    // Only for his own work is the cloud searched for a document that this device lacks.
    if (isAwaited() && isOwn && copyId.isEmpty()) {
        const auto fetched = co_await waitFor(m_cloud.fetchDocumentsOf(artwork));
        if (!fetched)
            co_return;
        // An empty list is no failure: the id stays empty and the work is imported below.
        copyId = fetched->value(0);
    }
    // What is there already costs nothing.
    if (!isAwaited() || (copyId.isEmpty() && !co_await m_prices.agree(artwork, "beadTaskCreate")) || !isAwaited())
        co_return;
    // Stays empty when a copy exists. Otherwise it holds the import, which is handed to the task
    // page along with its id, as it is not in the library.
    std::optional<PatternDocument> document;
    if (copyId.isEmpty()) {
        document = co_await waitFor(isOwn ? m_import.importPublishedArtwork(artwork)
                                          : m_import.importOthersArtwork(artwork, PatternUse::task, isAwaited));
        if (!document)
            co_return;
    }
    if (!isAwaited())
        co_return;
    // Whoever turns back leaves nothing in the library.
    m_components.router.push("beadTaskCreate", {{"docId", document ? document->id : copyId}},
                             document ? QVariant::fromValue(*document) : QVariant());
}

QCoro::Task<> ArtworkMaking::openPatternSheet(ArtworkSummary artwork, IsAwaited isAwaited)
{
    return openPattern(artwork, isAwaited, "artworkActionBeadBlueprint", "export", {{"group", "blueprint"}});
}

QCoro::Task<> ArtworkMaking::openBeadViewer(ArtworkSummary artwork, IsAwaited isAwaited)
{
    return openPattern(artwork, isAwaited, "beadViewerOpen", "toolBeadsArtwork", {{"artworkId", artwork.id}});
}

QCoro::Task<> ArtworkMaking::openPattern(ArtworkSummary artwork, IsAwaited isAwaited, QString titleKey,
                                         QString routeName, QVariantMap values)
{
    // The sheet and the bead viewer share this path and differ only in the title of the price
    // question and in the page that opens. The price is agreed on before the import starts.
    const auto present = co_await askFor(artwork.id, PatternUse::print, isAwaited);
    if (!present || !co_await m_prices.agree(*present, titleKey) || !isAwaited())
        co_return;
    const auto document = co_await waitFor(m_import.importOthersArtwork(*present, PatternUse::print, isAwaited));
    if (!document)
        co_return;
    // Captures the document by value, so the background work has its own copy. Only the first
    // frame is looked at, flattened to one layer of colours.
    const auto isEmpty = [document] {
        return colorUsageList(document->colors, flattenFirstFrame(*document)).isEmpty();
    };
    // Counting the beads of a large pattern could hold up the interface, so it runs in the
    // background. The Failure goes to attempt(), which shows it only if the user still waits.
    if (co_await inBackground(isEmpty))
        throw Failure("the artwork is empty", "artworkEmpty");
    // The document is not saved; the page receives it directly.
    if (isAwaited())
        m_components.router.push(routeName, values, QVariant::fromValue(*document));
}
