/*
 * Gives pages short messages and a guard against closing with unsaved things, by passing both on
 * to the shared Layers and Router.
 */
#include "PageObject.h"

#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

void PageObject::tell(const QString &textKey, const QVariantMap &parameters, const QVariantMap &options) const
{
    shared<Layers>().tell(textKey, parameters, options);
}

// The function is called anew for each check, so it has to tell the present state. An empty key
// means nothing to lose, and the page closes without a dialog.
void PageObject::askBeforeLosing(const std::function<QString()> &lossKey)
{
    shared<Router>().askBeforeClosing(
        this, [=, this] { return mayLose(lossKey()); }, [=] { return !lossKey().isEmpty(); });
}

QCoro::Task<bool> PageObject::mayLose(QString lossKey) const
{
    if (lossKey.isEmpty())
        co_return true;
    const LanguageController &language = shared<LanguageController>();
    co_return co_await confirm(shared<Layers>(), "commonLeaveTitle", language.translate(lossKey), "commonLeave",
                               Confirmation::Destructive);
}
