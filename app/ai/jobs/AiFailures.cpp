/*
 * Turns failures of AI jobs into messages and, where it helps, into a way onward: to the list of
 * jobs, or to more credits. The dialogs are awaited, so objects that may go meanwhile are held by
 * QPointer and checked after each wait.
 */
#include "AiFailures.h"

#include "ai/jobs/AiJobs.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

static const QString tooFewCredits = "apiCreditInsufficient";

static QCoro::Task<> offerJobs(Layers &layers, QPointer<Router> router, QString textKey)
{
    const QString message = layers.language().translate(textKey);
    if (co_await confirm(layers, "aiPictureLaterTitle", message, "aiPictureLaterLook") && router)
        router->push("voziruroHistory");
}

void tellAiFailure(Layers &layers, Router &router, const Failure &failure)
{
    // Told by its type, not its text, as several texts are used for a picture that may still come.
    if (dynamic_cast<const AiPictureLater *>(&failure))
        runAlone(offerJobs(layers, &router, failure.textKey()));
    else
        tellFailure(layers, failure);
}

bool lacksCredits(const Failure &failure) { return failure.textKey() == tooFewCredits; }

QCoro::Task<bool> offerCredits(AiJobs &jobs, Layers &layers, Router &router, int cost)
{
    const QPointer there(&jobs);
    const QPointer way(&router);
    const QString message = layers.language().translate("textToPixelCost", {{"cost", cost}});
    if (!co_await confirm(layers, tooFewCredits, message, "taskCenterEarnCredits") || !way)
        co_return false;
    // Comes back when the user leaves the credits page; only then is a new look at the quota worth
    // while.
    co_await way->ask("profileCredits");
    if (!there)
        co_return false;
    do {
        co_await there->quota()->load();
    } while (there && there->quota()->isLoading()); // asked again since, and only the latest answer counts
    // An unknown balance counts as enough, because isTooExpensive() is false then.
    co_return there && !there->isTooExpensive(cost);
}

void tellCancelled(Layers &layers, const VoziruroJob &job)
{
    // A job that has a picture was finished before the cancelling reached it.
    layers.tell(job.hasPicture() ? "aiJobCancelledTooLate" : "aiJobCancelled");
}
