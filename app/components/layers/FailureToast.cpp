#include "FailureToast.h"

#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"

void tellFailure(Layers &layers, const Failure &failure, const QString &textKey)
{
    qInfo("%s", failure.what());
    const LanguageController &language = layers.language();
    const QString reason = language.translate(failure.textKey());
    layers.tellFailure(textKey.isEmpty() ? reason : language.translate(textKey, {{"reason", reason}}));
}

void tellFailure(Layers &layers, const QString &textKey) { layers.tellFailure(layers.language().translate(textKey)); }

static QCoro::Task<> attemptTelling(QPointer<Layers> layers, QCoro::Task<> action)
{
    try {
        co_await action;
    } catch (const Failure &failure) {
        if (layers)
            tellFailure(*layers, failure);
    }
}

void runTelling(Layers &layers, QCoro::Task<> action) { runAlone(attemptTelling(&layers, std::move(action))); }
