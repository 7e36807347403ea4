#pragma once

#include "api/address/AccessRoute.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

class Preferences;
class SecretStore;

/// What tells the server who asks. Requests take it from memory; the secret store keeps it for the next start.
class Session : public QObject {
    Q_OBJECT

public:
    Session(SecretStore &secrets, Preferences &preferences, QObject *parent = nullptr);

    /// Empty when signed out, like the other two.
    QString accessToken() const { return m_tokens.access; }
    QString refreshToken() const { return m_tokens.refresh; }
    QString userUuid() const { return m_tokens.userUuid; }

    /// Loads the tokens of the last run, once.
    [[nodiscard]] QCoro::Task<> restoreSession();
    /// Lets requests wait for a restoring under way.
    [[nodiscard]] QCoro::Task<> waitForSessionRestore();

    /// What is empty keeps its old value.
    [[nodiscard]] QCoro::Task<> saveTokens(QString accessToken, QString refreshToken = {}, QString userUuid = {});
    [[nodiscard]] QCoro::Task<> clearTokens();

    AccessRoute currentAccessRoute = AccessRoute::domestic;
    /// The language of the user, for the answers of the server.
    std::function<QString()> currentLanguageTag;

signals:
    void restored();

private:
    struct Tokens {
        QString access;
        QString refresh;
        QString userUuid;
    };
    enum class Restoring { notStarted, running, done };

    /// Tells whether all of them will be there at the next start.
    [[nodiscard]] QCoro::Task<bool> keepTokens();
    [[nodiscard]] QCoro::Task<> movePlainTokens();
    void removePlainTokens();

    SecretStore &m_secrets;
    Preferences &m_preferences;
    Tokens m_tokens;
    Restoring m_restoring = Restoring::notStarted;
};
