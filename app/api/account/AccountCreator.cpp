/*
 * Turns a filled-in registration form into an account: tidies the texts, adds the device id and
 * passes them to AuthNotifier.
 */
#include "AccountCreator.h"

#include "api/session/AuthNotifier.h"
#include "api/telemetry/TrackService.h"
#include "core/settings/Preferences.h"

#include <QPointer>

AccountCreator::AccountCreator(AuthNotifier &auth, const TrackService &tracking, Preferences &preferences,
                               QObject *parent)
    : QObject(parent)
    , m_auth(auth)
    , m_tracking(tracking)
    , m_preferences(preferences)
{
}

QCoro::Task<bool> AccountCreator::create(Registration typed)
{
    if (m_auth.state().isLoading)
        co_return false;
    const QPointer<AccountCreator> self = this;
    // The password is missing here on purpose: blanks at its ends may belong to it.
    for (QString *text : {&typed.username, &typed.nickname, &typed.email, &typed.verifyCode, &typed.inviteCode})
        *text = text->trimmed();
    typed.deviceId = m_tracking.deviceId();
    const bool isCreated = co_await m_auth.register_(typed);
    // This object may be destroyed during the wait, and its members with it. After a failed
    // attempt the invite code stays for the next one.
    if (self && isCreated)
        m_preferences.remove("cached_invite_code"); // kept from the link that brought the user here
    co_return isCreated;
}
