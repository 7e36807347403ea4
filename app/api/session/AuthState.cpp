/*
 * Merges what the server answers into the state, and empties the parts that belong to one user or
 * to one failure.
 */
#include "AuthState.h"

void AuthState::takeOver(const AppBootstrap &data)
{
    if (data.user) {
        if (user && user->userUuid != data.user->userUuid)
            clearUser(); // these numbers are not theirs
        user = data.user;
        currentTitle = data.currentTitle;
    }
    // An answer without a user leaves whoever was there signed in.
    status = user ? AuthStatus::authenticated : AuthStatus::unauthenticated;
    // A missing value keeps the old one: an unread count of 3 stays 3.
    const auto update = [](auto &field, const auto &value) { field = value ? value : field; };
    update(unreadCount, data.unreadCount);
    update(creditBalance, data.creditBalance);
    update(versionInfo, data.version);
    update(inviteCode, data.inviteCode);
    appConfig = data.app;
    announcements = data.announcements;
}

void AuthState::clearUser()
{
    user.reset();
    currentTitle.reset();
    unreadCount.reset();
    creditBalance.reset();
    inviteCode.reset();
}

void AuthState::clearError()
{
    errorMessage.reset();
    errorCode.reset();
}
