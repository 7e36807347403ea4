#include "AiFailures.h"

#include "ai/jobs/VoziruroJob.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

static QCoro::Task<> offerJobs(Layers &layers, QPointer<Router> router, QString textKey)
{
    const QString message = layers.language().translate(textKey);
    if (co_await confirm(layers, "aiPictureLaterTitle", message, "aiPictureLaterLook") && router)
        router->push("voziruroHistory");
}

void tellAiFailure(Layers &layers, Router &router, const Failure &failure)
{
    if (dynamic_cast<const AiPictureLater *>(&failure))
        runAlone(offerJobs(layers, &router, failure.textKey()));
    else
        tellFailure(layers, failure);
}

void tellCancelled(Layers &layers, const VoziruroJob &job)
{
    layers.tell(job.hasPicture() ? "aiJobCancelledTooLate" : "aiJobCancelled");
}
