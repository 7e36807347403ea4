/*
 * Packs a question into the properties of the confirm dialog, translating title and label but not
 * the message, and waits for the answer.
 */
#include "Confirmation.h"

#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

QCoro::Task<bool> confirm(Layers &layers, QString titleKey, QString message, QString labelKey, Confirmation kind)
{
    const LanguageController &language = layers.language();
    const QVariantMap question{{"title", language.translate(titleKey)},
                               {"message", message},
                               {"confirmLabel", language.translate(labelKey)},
                               {"destructive", kind == Confirmation::Destructive}};
    const QVariant sure = co_await layers.ask(Layers::confirmDialog, question);
    // An invalid answer, as from a dialog that closed without one, becomes false.
    co_return sure.toBool();
}
