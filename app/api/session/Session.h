#pragma once

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

class UserSecrets;

/// What tells the server who asks. Requests take it from memory; the secrets keep it for the next start.
class Session : public QObject {
    Q_OBJECT

public:
    explicit Session(UserSecrets &secrets, QObject *parent = nullptr);

    /// Empty when signed out, like the other two.
    QString accessToken() const { return m_tokens.access; }
    QString refreshToken() const { return m_tokens.refresh; }
    /// Whose session it is, also without a connection. Empty as well while the server has not told it yet.
    QString userUuid() const { return m_tokens.userUuid; }
    /// Another one after every sign-in and sign-out: so a late answer shows whose it was.
    int number() const { return m_number; }

    /// Loads the tokens of the last run, once.
    [[nodiscard]] QCoro::Task<> restoreSession();
    /// Lets requests wait for a restoring under way.
    [[nodiscard]] QCoro::Task<> waitForSessionRestore();

    /// Begins the session of a user who signed in. Nothing of the one before stays.
    [[nodiscard]] QCoro::Task<> saveTokens(QString accessToken, QString refreshToken = {}, QString userUuid = {});
    /// Takes tokens over that the server sent to a session, if it still lasts. An empty one keeps its old value.
    [[nodiscard]] QCoro::Task<> renewTokens(int session, QString accessToken, QString refreshToken = {});
    /// For a user whose sign-in did not tell it. An empty one changes nothing.
    [[nodiscard]] QCoro::Task<> saveUserUuid(QString userUuid);
    [[nodiscard]] QCoro::Task<> clearTokens();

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

    [[nodiscard]] QCoro::Task<> keepTokens();

    UserSecrets &m_secrets;
    Tokens m_tokens;
    int m_number = 0;
    Restoring m_restoring = Restoring::notStarted;
};
