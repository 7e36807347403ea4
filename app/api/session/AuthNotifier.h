#pragma once

#include "api/session/AuthState.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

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

public:
    using BootstrapSource = std::function<QCoro::Task<AppBootstrap>()>;

    explicit AuthNotifier(Session &session, QObject *parent = nullptr);

    const AuthState &state() const { return m_state; }
    bool isGuestSession() const { return m_state.isGuestSession(); }
    bool isRegisteredUser() const { return m_state.isRegisteredUser(); }

    /// Edits a copy of the state and shows it. An expired session is marked until the next change.
    void change(const std::function<void(AuthState &)> &edit);

    /// Decides at the start who is signed in. Runs once and never fails.
    [[nodiscard]] QCoro::Task<> bootstrapSession();
    /// Asks the server again, after a sign-in or whatever else changes the user's numbers.
    [[nodiscard]] QCoro::Task<> refreshBootstrap();

    /// For requests that the server refused although the token was renewed.
    void handleUnauthorized();
    [[nodiscard]] QCoro::Task<> logoutLocally();

    /// Asks the server for its start-up data. The program has no requests yet: without a source,
    /// whoever holds a token counts as signed in.
    BootstrapSource fetchBootstrap;
    std::chrono::milliseconds pauseBetweenAttempts = std::chrono::seconds(1);

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<std::optional<AppBootstrap>> tryFetching(int attempts);
    void show(const AuthState &state);

    Session &m_session;
    AuthState m_state;
    bool m_bootstrapped = false;
};
