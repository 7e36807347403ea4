#include "SignOut.h"

#include "api/session/AuthNotifier.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"

void SignOut::ask() { runAlone(askAndSignOut()); }

QCoro::Task<> SignOut::askAndSignOut()
{
    const QPointer self(this);
    const auto &language = shared<LanguageController>();
    const QVariantMap question{{"title", language.translate("profileLogout")},
                               {"message", language.translate("profileLogoutConfirm")},
                               {"confirmLabel", language.translate("profileLogout")},
                               {"destructive", true}};
    const QVariant sure = co_await shared<Layers>().ask("Tessellane.Components/ConfirmDialog", question);
    if (!self || !sure.toBool())
        co_return;
    auto &auth = shared<AuthNotifier>();
    emit confirmed();
    co_await auth.logout();
}
