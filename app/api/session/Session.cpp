#include "Session.h"

#include "api/secrets/SecretStore.h"
#include "core/settings/Preferences.h"

#include <QCoro/QCoroSignal>
#include <QDebug>
#include <QJsonDocument>
#include <QJsonObject>
#include <QPointer>

static const QString secretKey = QStringLiteral("session");

// Earlier versions kept the tokens in the clear among the preferences.
static const QString plainAccessKey = QStringLiteral("auth_access_token");
static const QString plainRefreshKey = QStringLiteral("auth_refresh_token");
static const QString plainUserKey = QStringLiteral("auth_user_uuid");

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
    const std::optional<QString> kept = co_await m_secrets.read(secretKey);
    if (!self)
        co_return;
    if (kept) {
        const QJsonObject json = QJsonDocument::fromJson(kept->toUtf8()).object();
        m_tokens = {json["access"].toString(), json["refresh"].toString(), json["userUuid"].toString()};
    } else {
        m_tokens = {m_preferences.text(plainAccessKey).value_or(""), m_preferences.text(plainRefreshKey).value_or(""),
                    m_preferences.text(plainUserKey).value_or("")};
    }
    m_restoring = Restoring::done;
    emit restored();

    if (!kept && !m_tokens.access.isEmpty() && co_await keepTokens() && self)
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
    co_await m_secrets.remove(secretKey);
}

QCoro::Task<bool> Session::keepTokens() const
{
    const QJsonObject json{{"access", m_tokens.access}, {"refresh", m_tokens.refresh}, {"userUuid", m_tokens.userUuid}};
    return m_secrets.write(secretKey, QJsonDocument(json).toJson(QJsonDocument::Compact));
}

void Session::removePlainTokens()
{
    try {
        for (const QString &key : {plainAccessKey, plainRefreshKey, plainUserKey}) {
            if (m_preferences.text(key))
                m_preferences.remove(key);
        }
    } catch (const PreferencesError &error) {
        qWarning() << "[Session] Old tokens stay in the settings:" << error.what();
    }
}
