/*
 * Turns failures into toasts in the user's language. The overloads end in Layers::tellFailure, and
 * runTelling wraps a task so that a Failure thrown in it ends there too.
 */
#include "FailureToast.h"

#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"

void tellFailure(Layers &layers, const Failure &failure, const QString &textKey)
{
    qInfo("%s", failure.what());
    tellFailure(layers, textKey, failure.textKey());
}

void tellFailure(Layers &layers, const QString &textKey) { layers.tellFailure(layers.language().translate(textKey)); }

void tellFailure(Layers &layers, const QString &textKey, const QString &reasonKey)
{
    const QString reason = layers.language().translate(reasonKey);
    // A text with a key gets the translated reason as its parameter; without a key the reason
    // stands alone.
    layers.tellFailure(textKey.isEmpty() ? reason : layers.language().translate(textKey, {{"reason", reason}}));
}

// The pointer is weak because the layers may go while the action runs; its failure is then
// dropped.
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
