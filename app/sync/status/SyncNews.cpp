/*
 * Turns the state of SyncStatus into the banner's text and leads the user from the banner through
 * review to exchange. review() asks in a dialog, exchange() applies the answer and runs the
 * exchange, and tellResult() reports how it ended. Both coroutines can come back to review(),
 * after a visit to the trash or when undecided works are left.
 */
#include "SyncNews.h"

#include "api/session/AuthNotifier.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"
#include "core/tasks/RunAlone.h"
#include "sync/status/SyncStatus.h"

void SyncNews::classBegin()
{
    PageObject::classBegin();
    connect(&shared<SyncStatus>(), &SyncStatus::changed, this, &SyncNews::changed);
    connect(&shared<LanguageController>(), &LanguageController::changed, this, &SyncNews::changed);
}

QString SyncNews::text() const
{
    const auto &status = shared<SyncStatus>();
    const auto &language = shared<LanguageController>();
    const int conflicts = status.conflicts();
    const int here = status.localChanges();
    const int there = status.cloudChanges();
    // Comes before the check of isKnown(), so that progress is shown even when the cloud's state
    // is not known yet.
    if (status.isRunning())
        return status.progress() < 1 ? language.translate("syncRunning")
                                     : language.translate("syncMetadataProgress", {{"count", status.progress()}});
    if (!status.isKnown() || conflicts + here + there == 0)
        return {};
    // The text depends on which sides have changes besides the conflicts: 2 conflicts, 3 changes
    // here and none there give "syncBannerConflictWithLocal".
    if (conflicts > 0)
        return language.translate(here > 0 && there > 0 ? "syncBannerConflictMixed"
                                      : here > 0        ? "syncBannerConflictWithLocal"
                                      : there > 0       ? "syncBannerConflictWithCloud"
                                                        : "syncBannerConflictView",
                                  {{"count", conflicts}, {"conflict", conflicts}, {"local", here}, {"cloud", there}});
    if (here > 0)
        return there > 0 ? language.translate("syncBannerBothView", {{"local", here}, {"cloud", there}})
                         : language.translate("syncBannerLocalView", {{"count", here}});
    return language.translate(status.localWorks() > 0 ? "syncBannerCloudView" : "syncBannerCloudInitial",
                              {{"count", there}});
}

void SyncNews::reviewAndSync()
{
    if (!shared<SyncStatus>().isRunning())
        runAlone(review());
}

QCoro::Task<> SyncNews::review()
{
    const QPointer self(this);
    const QString answer = (co_await shared<Layers>().ask("Tessellane.Sync/SyncReviewDialog")).toString();
    // A dialog that ends without an answer gives an empty string, and nothing is exchanged.
    if (!self || answer.isEmpty())
        co_return;
    if (answer != "trash") {
        co_await exchange(answer);
        co_return;
    }
    const StillHere isAwaited(shared<Router>(), this);
    co_await shared<Router>().askView("Tessellane.Sync/CloudTrashPage");
    if (isAwaited()) // else he has gone elsewhere from there
        co_await review();
}

QCoro::Task<> SyncNews::exchange(QString answer)
{
    const QPointer self(this);
    try {
        // Any answer but "sync" first settles whether the undecided works take part, "include"
        // meaning yes. This must be done before the run; if it fails, no exchange is started.
        if (answer != "sync")
            co_await shared<CloudSync>().includeWorks(answer == "include");
    } catch (const Failure &failure) {
        if (self)
            tellFailure(shared<Layers>(), failure);
        co_return;
    }
    if (!self)
        co_return;
    const SyncRunResult result = co_await shared<SyncStatus>().run();
    if (!self)
        co_return;
    // The dialog is opened again instead of reporting success, because these works still need an
    // answer.
    if (result.undecided > 0) // they have come since he was asked
        co_await review();
    else
        tellResult(result);
}

void SyncNews::tellResult(const SyncRunResult &result) const
{
    // Only one message is shown, the most serious first: an error, then failed works, returned
    // works, conflicts, and success only when none of these applies.
    if (result.error) {
        // Whoever has signed out wanted it to end, and it does not concern the next user.
        if (shared<AuthNotifier>().isRegisteredUser() && result.error != "apiUserChanged")
            tellFailure(shared<Layers>(), *result.error);
    } else if (result.failed > 0) {
        tell("syncFailedCount", {{"count", result.failed}});
    } else if (!result.returned.isEmpty()) {
        const QString names = shared<LanguageController>().patternNames(result.returned);
        tell("syncWorksReturned", {{"names", names}}, {{"duration", 6000}});
    } else if (result.conflicts > 0) {
        tell("syncBannerConflictView", {{"count", result.conflicts}});
    } else {
        tell("syncBannerDone");
    }
}
