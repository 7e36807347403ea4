/*
 * Takes a gallery pattern from a press to its use. take() starts pay(), which first lets prepare()
 * sign the user in, fetch the picture and fit it to beads, and only then calls useMotifAsset with
 * keep, the step that saves the pattern. What comes back goes to open(), which either emits it for
 * a waiting canvas or replaces the page by the editor. The user may leave at each wait, so the
 * coroutines ask isAwaited() again after it before they touch the page.
 */
#include "MotifChoice.h"

#include "account/signin/LoginPrompt.h"
#include "api/telemetry/RewardEvents.h"
#include "beads/adaptation/AdaptationTarget.h"
#include "beads/adaptation/BrandAdaptation.h"
#include "beads/inventory/InventoryController.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"
#include "gallery/atlas/MotifAtlasService.h"
#include "gallery/choice/MotifPattern.h"
#include "store/documents/DocumentLibrary.h"

void MotifChoice::take(const MotifAsset &asset)
{
    // A second press is dropped while one runs, whichever pattern it is for.
    if (taking->isRunning())
        return;
    taking->runFor(
        asset.id, [=, this] { return pay(asset); },
        [this](const std::optional<Taken> &taken) {
            if (taken)
                open(*taken);
        });
}

QCoro::Task<std::optional<PatternDocument>> MotifChoice::prepare(MotifAsset asset)
{
    const StillHere isAwaited(shared<Router>(), this);
    const QString reason = shared<LanguageController>().translate("motifAtlasLoginRequired");
    if (!co_await shared<LoginPrompt>().loginPrompt(reason) || !isAwaited())
        co_return std::nullopt;
    // The login comes before this, so nothing is fetched for somebody who turns it down.
    const PatternDocument pattern =
        co_await fetchMotifPattern(shared<MotifAtlasService>(), asset, shared<LanguageController>());
    if (!isAwaited())
        co_return std::nullopt;
    // With a canvas brand the colours are exchanged for that brand without further ado; otherwise
    // BrandAdaptation decides, and it may return nothing, which ends the taking before
    // useMotifAsset.
    if (isPicking())
        co_return co_await patternInBeads(pattern, adaptationTarget(shared<InventoryController>(), m_canvasBrand));
    co_return co_await shared<BrandAdaptation>().adaptWhenNeeded(pattern, BrandAdaptation::Import);
}

QCoro::Task<std::optional<MotifChoice::Taken>> MotifChoice::pay(MotifAsset asset)
{
    const StillHere isAwaited(shared<Router>(), this);
    // Both are looked up before the first wait and may be null after it, so each is checked before
    // use.
    const QPointer documents(&shared<DocumentLibrary>());
    const QPointer layers(&shared<Layers>());
    const std::optional<PatternDocument> pattern = co_await prepare(asset);
    if (!pattern || !isAwaited())
        co_return std::nullopt;
    // The way to the editor is cleared before useMotifAsset: a user who wants to stay where he is
    // has not used the pattern yet.
    if (!isPicking() && (!co_await shared<Router>().makeWay("editorDocument") || !isAwaited()))
        co_return std::nullopt;
    bool isInLibrary = false;
    // Captures by reference, which holds because pay() waits for useMotifAsset and its locals live
    // until then.
    const auto keep = [&]() -> QCoro::Task<> {
        // A canvas that still waits gets the pattern itself, so no copy goes to the library. Once
        // the page is left, the pattern is saved even if it was meant for a canvas. isAwaited()
        // must come first, as isPicking() reads a member of the page.
        if (!documents || (isAwaited() && isPicking()))
            co_return;
        try {
            co_await documents->save(*pattern);
            isInLibrary = true;
        } catch (const Failure &failure) {
            // Without the page there is no editor to hold the pattern, so the failure has to reach
            // useMotifAsset instead of being logged.
            if (!isAwaited())
                throw;
            // The editor can save it later.
            qWarning("A pattern of the gallery is not in the library yet: %s", failure.what());
        }
    };
    co_await shared<MotifAtlasService>().useMotifAsset(asset.id, keep);
    // Only a pattern that was saved after the user had left goes on to the message below; there is
    // no page to open it from.
    if (isAwaited() || !isInLibrary)
        co_return Taken{*pattern, isInLibrary};
    if (layers)
        layers->tell("motifAtlasKept", {{"name", pattern->name}});
    co_return std::nullopt;
}

void MotifChoice::open(const Taken &taken)
{
    if (isPicking()) {
        emit picked(taken.pattern);
        return;
    }
    shared<RewardEvents>().reportTaskEvent("beginner_create_artwork");
    // A saved pattern is found by its id. One that could not be saved travels along itself, or the
    // editor would have nothing to show.
    shared<Router>().replace("editorDocument",
                             {{"docId", taken.pattern.id}, {"hasChosenBeads", true}, {"mode", "advanced"}},
                             taken.isInLibrary ? QVariant() : QVariant::fromValue(taken.pattern));
}
