/*
 * Deletes the account in a coroutine that holds guarded pointers and a ready text, so that it can
 * go on without the page. The server comes first, then the page's signal, the toast and the local
 * sign-out.
 */
#include "AccountDeletion.h"

#include "api/account/AccountApi.h"
#include "api/session/AuthNotifier.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/Logged.h"

AccountDeletion::AccountDeletion(QObject *parent)
    : PageObject(parent)
{
    connect(&m_pause, &Countdown::changed, this, &AccountDeletion::waited);
    // The wait begins with the page, not with a click: secondsToWait goes from 15 down to 0.
    m_pause.start(std::chrono::seconds(15));
}

/// Signs out even when the page has closed meanwhile: the account is gone.
static QCoro::Task<> deleteAndLeave(QPointer<AccountDeletion> page, AccountApi &accounts, QPointer<AuthNotifier> auth,
                                    QPointer<Layers> layers, QString farewell)
{
    co_await logged("Delete account failed:", accounts.deactivate());
    if (page)
        emit page->succeeded();
    if (layers)
        layers->showToast(farewell, {{"duration", 5000}});
    if (auth)
        co_await auth->logoutLocally();
}

void AccountDeletion::deleteAccount()
{
    deleting->run([this] {
        return deleteAndLeave(this, shared<AccountApi>(), &shared<AuthNotifier>(), &shared<Layers>(),
                              shared<LanguageController>().translate("deleteAccountSuccessToast"));
    });
}
