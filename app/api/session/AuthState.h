#pragma once

#include "api/account/AppBootstrap.h"

ENUMERATION(AuthStatus, unknown, authenticated, unauthenticated)

/// Who is signed in, and what the server told at the start. The status is unknown until the start has decided.
struct AuthState {
    Q_GADGET
    FIELD(AuthStatus, status)
    FIELD(std::optional<UserProfile>, user)
    FIELD(std::optional<UserTitle>, currentTitle)
    FIELD(std::optional<qint64>, unreadCount)
    FIELD(std::optional<qint64>, creditBalance)
    FIELD(AppConfig, appConfig)
    FIELD(std::optional<AppVersionInfo>, versionInfo)
    FIELD(QList<Announcement>, announcements)
    /// The key of its text.
    FIELD(std::optional<QString>, errorMessage)
    FIELD(std::optional<int>, errorCode)
    FIELD(std::optional<QString>, inviteCode)
    FIELD(bool, isLoading)
    FIELD(bool, sessionExpired)

    bool operator==(const AuthState &) const = default;

    bool isGuestSession() const { return status == AuthStatus::authenticated && user && user->isGuest; }
    bool isRegisteredUser() const { return status == AuthStatus::authenticated && user && !user->isGuest; }

    /// Takes the answer of the server. What it leaves out stays as it was.
    void takeOver(const AppBootstrap &data);
    void clearUser();
    void clearError();
};
