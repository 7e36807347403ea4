#pragma once

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

class UserSecrets;

/// What tells the server who asks. Requests take it from memory; the secrets keep it for the next start, and for other
/// programs on the same profile.
class Session : public QObject {
    Q_OBJECT

public:
    explicit Session(UserSecrets &secrets, QObject *parent = nullptr);

    /// Empty when signed out, like the other two.
    QString accessToken() const { return m_tokens.access; }
    QString refreshToken() const { return m_tokens.refresh; }
    /// Whose session it is, also without a connection. Empty as well while the server has not told it yet.
    QString userUuid() const { return m_tokens.userUuid; }
    bool isGuest() const { return m_tokens.isGuest; }
    /// The same, but empty for a guest.
    QString accountUuid() const { return isGuest() ? QString() : userUuid(); }
    /// The last run ended within a sign-in or a sign-out. Nobody is signed in then.
    bool wasCutOff() const { return m_wasCutOff; }
    /// Another one after every sign-in and sign-out: so a late answer shows whose it was.
    int number() const { return m_number; }

    /// Loads the tokens of the last run, once.
    [[nodiscard]] QCoro::Task<> restoreSession();
    /// Lets requests wait for a restoring under way.
    [[nodiscard]] QCoro::Task<> waitForSessionRestore();

    /// Begins the session of a user who signed in. Nothing of the one before stays.
    [[nodiscard]] QCoro::Task<> saveTokens(QString accessToken, QString refreshToken = {}, QString userUuid = {},
                                           bool isGuest = false);
    /// Takes tokens over that the server sent to a session, if it still lasts. An empty one keeps its old value.
    [[nodiscard]] QCoro::Task<> renewTokens(int session, QString accessToken, QString refreshToken = {});
    /// Takes tokens over that another program has renewed for the same user.
    [[nodiscard]] QCoro::Task<> takeOverStored();
    /// For a user whose sign-in did not tell it. An empty one changes nothing.
    [[nodiscard]] QCoro::Task<> saveUser(QString userUuid, bool isGuest);
    [[nodiscard]] QCoro::Task<> clearTokens();

    /// The language of the user, for the answers of the server.
    std::function<QString()> currentLanguageTag;

signals:
    void restored();
    /// Somebody has signed in or out just now, or the server has told who it is.
    void userChanged();

private:
    struct Tokens {
        QString access;
        QString refresh;
        QString userUuid;
        bool isGuest = false;

        bool operator==(const Tokens &) const = default;
    };
    using Entries = QList<std::pair<QString, QString>>;
    enum class Restoring { notStarted, running, done };

    [[nodiscard]] QCoro::Task<Tokens> readStored();
    [[nodiscard]] QCoro::Task<> forgetStoredTokens();
    /// Whether no other program has stored the session of somebody else.
    [[nodiscard]] QCoro::Task<bool> isStoredFor(QString userUuid);
    /// The first one writes only what belongs to the session that is stored.
    [[nodiscard]] QCoro::Task<> keepFor(QString userUuid, Entries entries);
    [[nodiscard]] QCoro::Task<> keep(Entries entries);

    UserSecrets &m_secrets;
    Tokens m_tokens;
    bool m_wasCutOff = false;
    int m_number = 0;
    /// How many changes are not stored, yet or at all: the store is behind this program then.
    int m_unkept = 0;
    Restoring m_restoring = Restoring::notStarted;
};
