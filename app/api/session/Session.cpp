#include "Session.h"

#include "api/secrets/UserSecrets.h"

#include <QCoro/QCoroSignal>
#include <QPointer>

// Each has an entry of its own, as Windows limits the size of one.
static const QString accessKey = QStringLiteral("auth_access_token");
static const QString refreshKey = QStringLiteral("auth_refresh_token");
static const QString userKey = QStringLiteral("auth_user_uuid");

Session::Session(UserSecrets &secrets, QObject *parent)
    : QObject(parent)
    , m_secrets(secrets)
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
    m_tokens = {keptAccess.value_or(""), keptRefresh.value_or(""), keptUser.value_or("")};
    m_restoring = Restoring::done;
    emit restored();
}

QCoro::Task<> Session::waitForSessionRestore()
{
    if (m_restoring == Restoring::running)
        co_await qCoro(this, &Session::restored);
}

QCoro::Task<> Session::saveTokens(QString accessToken, QString refreshToken, QString userUuid)
{
    ++m_number;
    m_tokens = {accessToken, refreshToken, userUuid};
    return keepTokens();
}

QCoro::Task<> Session::renewTokens(int session, QString accessToken, QString refreshToken)
{
    if (session != m_number)
        co_return;
    m_tokens.access = accessToken;
    if (!refreshToken.isEmpty())
        m_tokens.refresh = refreshToken;
    co_await keepTokens();
}

QCoro::Task<> Session::saveUserUuid(QString userUuid)
{
    if (userUuid.isEmpty() || userUuid == m_tokens.userUuid)
        co_return;
    m_tokens.userUuid = userUuid;
    co_await m_secrets.write(userKey, userUuid);
}

QCoro::Task<> Session::clearTokens()
{
    ++m_number;
    m_tokens = {};
    const auto access = m_secrets.remove(accessKey);
    const auto refresh = m_secrets.remove(refreshKey);
    const auto user = m_secrets.remove(userKey);
    co_await access;
    co_await refresh;
    co_await user;
}

QCoro::Task<> Session::keepTokens()
{
    const auto access = m_secrets.write(accessKey, m_tokens.access);
    const auto refresh = m_secrets.write(refreshKey, m_tokens.refresh);
    const auto user = m_secrets.write(userKey, m_tokens.userUuid);
    co_await access;
    co_await refresh;
    co_await user;
}
