#include "FailureToast.h"

#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"

void tellFailure(Layers &layers, const LanguageController &language, const Failure &failure, const QString &textKey)
{
    qInfo("%s", failure.what());
    const QString reason = language.translate(failure.textKey());
    layers.tellFailure(textKey.isEmpty() ? reason : language.translate(textKey, {{"reason", reason}}));
}

void tellFailure(Layers &layers, const LanguageController &language, const QString &textKey)
{
    layers.tellFailure(language.translate(textKey));
}

static QCoro::Task<> attemptTelling(QPointer<Layers> layers, QPointer<const LanguageController> language,
                                    QCoro::Task<> action)
{
    try {
        co_await action;
    } catch (const Failure &failure) {
        if (layers && language)
            tellFailure(*layers, *language, failure);
    }
}

void runTelling(Layers &layers, const LanguageController &language, QCoro::Task<> action)
{
    runAlone(attemptTelling(&layers, &language, std::move(action)));
}
