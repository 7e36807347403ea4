#pragma once

#include "api/account/UserProfile.h"

struct GuestLoginResult {
    Q_GADGET
    FIELD(UserProfile, user)
    FIELD(std::optional<UserTitle>, currentTitle)

    bool operator==(const GuestLoginResult &) const = default;
};

/// What the server answers to every kind of sign-in.
struct SignInAnswer {
    Q_GADGET
    FIELD(QString, accessToken)
    FIELD(QString, refreshToken)
    FIELD(GuestLoginResult, profile)
};
