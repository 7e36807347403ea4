/*
 * Registers an account and copes with answers that got lost. create() remembers the name whose
 * registration ended unclear, and if the next try finds it taken, signs in with the typed password
 * instead. The invite code stays in the preferences until an account exists.
 */
#include "AccountCreator.h"

#include "api/session/AuthNotifier.h"
#include "api/telemetry/TrackService.h"
#include "core/settings/Preferences.h"

#include <QPointer>

/// After these nobody knows whether the server has done what it was asked.
static const QStringList lostAnswers{"apiNetworkError", "apiRequestTimeout",  "apiTimeout",
                                     "apiServerError",  "apiInvalidResponse", "apiUnknownError"};

static const QString inviteCodeKey = QStringLiteral("cached_invite_code");

AccountCreator::AccountCreator(AuthNotifier &auth, const TrackService &tracking, Preferences &preferences,
                               QObject *parent)
    : QObject(parent)
    , m_auth(auth)
    , m_tracking(tracking)
    , m_preferences(preferences)
{
}

QString AccountCreator::inviteCode() const { return m_preferences.text(inviteCodeKey).value_or(QString()); }

void AccountCreator::rememberInviteCode(const QString &code) { m_preferences.store(inviteCodeKey, code); }

QCoro::Task<bool> AccountCreator::create(Registration typed)
{
    if (m_auth.state().isLoading)
        co_return false;
    const QPointer<AccountCreator> self = this;
    // The password is not trimmed, since spaces may belong to it.
    for (QString *text : {&typed.username, &typed.nickname, &typed.email, &typed.verifyCode, &typed.inviteCode})
        *text = text->trimmed();
    typed.deviceId = m_tracking.deviceId();
    bool isCreated = co_await m_auth.register_(typed);
    if (!self)
        co_return isCreated;
    const auto failure = [this] { return m_auth.state().errorMessage.value_or(QString()); };
    // If "maria" ends with apiTimeout, the name is remembered. When the next try for "maria" gives
    // apiUsernameExists, a login follows; for another name the refusal stands.
    if (!isCreated && failure() == "apiUsernameExists" && typed.username == m_uncertain) {
        // Perhaps taken by this very user.
        isCreated = co_await m_auth.login(typed.username, typed.password);
        if (!self)
            co_return isCreated;
        // With another password the name is somebody else's, so the user reads that it is taken.
        if (failure() == "apiPasswordWrong")
            m_auth.change([](AuthState &state) { state.errorMessage = "apiUsernameExists"; });
    }
    // A login whose answer is lost as well keeps the name for the next try; a clear answer forgets
    // it.
    m_uncertain = !isCreated && lostAnswers.contains(failure()) ? typed.username : QString();
    if (isCreated)
        m_preferences.remove(inviteCodeKey);
    co_return isCreated;
}
