#pragma once

#include "api/session/AuthState.h"

/// Whether the comments can be opened, to read or to write.
inline bool areCommentsOpen(const AuthState &state)
{
    const AppFeatures &features = state.appConfig.features;
    const bool isAdmin = state.user && state.user->role == UserRole::admin;
    const bool isQualified = state.user && state.user->isQualified;
    return isAdmin || (features.commentEntryVisible && (!features.commentRequireQualified || isQualified));
}

/// Somebody has an account, but may not comment yet.
inline bool isNotQualified(const AuthState &state)
{
    return state.isRegisteredUser() && state.user->role != UserRole::admin
        && state.appConfig.features.commentRequireQualified && !state.user->isQualified;
}
