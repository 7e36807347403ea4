#pragma once

#include "api/account/AccountApi.h"
#include "api/session/AuthState.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

class HttpClient;
class Session;

/// Holds the one AuthState that every view and the routes follow.
class AuthNotifier : public QObject {
    Q_OBJECT
    QML_NAMED_ELEMENT(Auth)
    QML_SINGLETON
    SHARED_WITH_QML(AuthNotifier)

    Q_PROPERTY(AuthState state READ state NOTIFY changed)
    Q_PROPERTY(bool isGuestSession READ isGuestSession NOTIFY changed)
    Q_PROPERTY(bool isRegisteredUser READ isRegisteredUser NOTIFY changed)
    /// Who owns what: `work.userUuid === Auth.uuid`. Undefined while nobody is signed in.
    Q_PROPERTY(QVariant uuid READ uuid NOTIFY userChanged)

public:
    AuthNotifier(Session &session, HttpClient &client, AccountApi &accounts, QObject *parent = nullptr);

    const AuthState &state() const { return m_state; }
    bool isGuestSession() const { return m_state.isGuestSession(); }
    bool isRegisteredUser() const { return m_state.isRegisteredUser(); }

    QVariant uuid() const { return idOfUser().isEmpty() ? QVariant() : idOfUser(); }
    bool isMe(const QString &uuid) const { return !uuid.isEmpty() && uuid == idOfUser(); }

    /// Edits a copy of the state and shows it. An expired session is marked until the next change.
    void change(const std::function<void(AuthState &)> &edit);

    /// Decides at the start who is signed in. Runs once and never fails.
    [[nodiscard]] QCoro::Task<> bootstrapSession();
    /// Asks the server again, after a sign-in or whatever else changes the user's numbers.
    [[nodiscard]] QCoro::Task<> refreshBootstrap();
    /// Lets views that show these numbers ask again.
    Q_INVOKABLE void refresh();

    /// Asks what the start could not learn without a connection. Does nothing once it is known.
    void catchUp();

    /// The server refused the token of the session and gives no other.
    void handleUnauthorized();
    /// The user has been told so, and has not signed in again. What the program does by itself asks for nothing then,
    /// or he would be told again and again.
    bool isRefused() const;

    /// These tell whether it worked. Why it did not, and whether it is still under way, stands in the state.
    [[nodiscard]] QCoro::Task<bool> login(QString username, QString password);
    [[nodiscard]] QCoro::Task<bool> loginWithWeChat(QString code);
    [[nodiscard]] QCoro::Task<bool> loginAsGuest();
    /// Makes an account and signs in with it.
    [[nodiscard]] QCoro::Task<bool> register_(Registration user);

    /// These two fail with a Failure, and then change nothing.
    [[nodiscard]] QCoro::Task<> wearTitle(UserTitle title);
    [[nodiscard]] QCoro::Task<> removeTitle();

    [[nodiscard]] QCoro::Task<> logout();
    /// Without telling the server.
    [[nodiscard]] QCoro::Task<> logoutLocally();
    /// For a user who is about to sign in again. What he has written waits for him.
    [[nodiscard]] QCoro::Task<> logoutForNow();

    std::chrono::milliseconds pauseBetweenAttempts = std::chrono::seconds(1);

signals:
    void changed();
    /// Comes before that, so that nobody sees what belongs to the user before.
    void userChanged();
    /// Somebody came in with an account of their own, not as a guest.
    void signedIn();
    /// Comes before all others. What the user has written and not sent must go. What somebody writes while nobody is
    /// signed in stays, also once he signs in, and a guest takes all that he has written into his account.
    void userLeft();

private:
    [[nodiscard]] QCoro::Task<std::optional<AppBootstrap>> tryFetching(int attempts);
    void takeOver(AppBootstrap data, AuthState &state);
    enum Leaving { ForNow, ForGood };
    /// Waits for what ends the session, which nobody has any more.
    [[nodiscard]] QCoro::Task<> signOut(QCoro::Task<> end, Leaving leaving);
    void show(const AuthState &state, Leaving leaving = ForNow);
    QString idOfUser() const { return m_state.user ? m_state.user->userUuid : QString(); }

    using FailureText = QString (*)(const Failure &);
    /// Shows how the sign-in goes, and tells whether it worked.
    [[nodiscard]] QCoro::Task<bool> signIn(QCoro::Task<GuestLoginResult> request, FailureText textKeyOf);
    [[nodiscard]] QCoro::Task<bool> signInWithAccount(QCoro::Task<GuestLoginResult> request, FailureText textKeyOf);
    void showProgress();
    void showWornTitle(const std::optional<UserTitle> &title);
    void showFailure(const QString &textKey, std::optional<int> code = {});

    Session &m_session;
    AccountApi &m_accounts;
    AuthState m_state;
    /// The uuid of the account that what lies on the pages may belong to. Its user may have to sign in again.
    QString m_writer;
    bool m_bootstrapped = false;
    bool m_isAsking = false;
    bool m_isInformed = false;
    bool m_isRefused = false;
    /// Several answers may be under way, and an older one must not replace a newer one.
    int m_latestAsked = 0;
    int m_latestTaken = 0;
    QString m_refusedToken;
};
