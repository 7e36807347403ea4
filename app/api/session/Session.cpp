#include "Session.h"

#include "api/secrets/SecretStore.h"
#include "core/settings/Preferences.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroSignal>
#include <QPointer>

// In the secret store each has an entry of its own, as Windows limits the size of one.
// Earlier versions kept them under the same keys, but in the clear, among the preferences.
static const QString accessKey = QStringLiteral("auth_access_token");
static const QString refreshKey = QStringLiteral("auth_refresh_token");
static const QString userKey = QStringLiteral("auth_user_uuid");

Session::Session(SecretStore &secrets, Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_secrets(secrets)
    , m_preferences(preferences)
{
}

QCoro::Task<> Session::restoreSession()
{
    if (m_restoring != Restoring::notStarted) {
        co_await waitForSessionRestore();
        co_return;
    }
    m_restoring = Restoring::running;
    const QPointer<Session> self = this;
    const auto access = m_secrets.read(accessKey);
    const auto refresh = m_secrets.read(refreshKey);
    const auto user = m_secrets.read(userKey);
    const std::optional<QString> keptAccess = co_await access;
    const std::optional<QString> keptRefresh = co_await refresh;
    const std::optional<QString> keptUser = co_await user;
    if (!self)
        co_return;
    if (keptAccess) {
        m_tokens = {*keptAccess, keptRefresh.value_or(""), keptUser.value_or("")};
    } else {
        m_tokens = {m_preferences.text(accessKey).value_or(""), m_preferences.text(refreshKey).value_or(""),
                    m_preferences.text(userKey).value_or("")};
        if (!m_tokens.access.isEmpty())
            runAlone(movePlainTokens());
    }
    m_restoring = Restoring::done;
    emit restored();
}

QCoro::Task<> Session::movePlainTokens()
{
    const QPointer<Session> self = this;
    const bool areKept = co_await keepTokens();
    if (self && areKept)
        removePlainTokens();
}

QCoro::Task<> Session::waitForSessionRestore()
{
    if (m_restoring == Restoring::running)
        co_await qCoro(this, &Session::restored);
}

QCoro::Task<> Session::saveTokens(QString accessToken, QString refreshToken, QString userUuid)
{
    m_tokens.access = accessToken;
    if (!refreshToken.isEmpty())
        m_tokens.refresh = refreshToken;
    if (!userUuid.isEmpty())
        m_tokens.userUuid = userUuid;
    removePlainTokens();
    co_await keepTokens();
}

QCoro::Task<> Session::clearTokens()
{
    m_tokens = {};
    removePlainTokens();
    const auto access = m_secrets.remove(accessKey);
    const auto refresh = m_secrets.remove(refreshKey);
    const auto user = m_secrets.remove(userKey);
    co_await access;
    co_await refresh;
    co_await user;
}

QCoro::Task<bool> Session::keepTokens()
{
    const auto access = m_secrets.write(accessKey, m_tokens.access);
    const auto refresh = m_secrets.write(refreshKey, m_tokens.refresh);
    const auto user = m_secrets.write(userKey, m_tokens.userUuid);
    const bool accessKept = co_await access;
    const bool refreshKept = co_await refresh;
    const bool userKept = co_await user;
    co_return accessKept &&refreshKept &&userKept;
}

void Session::removePlainTokens()
{
    for (const QString &key : {accessKey, refreshKey, userKey}) {
        if (m_preferences.text(key))
            m_preferences.remove(key);
    }
}
