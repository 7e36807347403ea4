#pragma once

#include "core/account/UserProfile.h"

struct GuestLoginResult {
    Q_GADGET
    FIELD(UserProfile, user)
    FIELD(std::optional<UserTitle>, currentTitle)

    bool operator==(const GuestLoginResult &) const = default;
};

/// The answer to a guest's sign-in keeps both under "profile".
inline GuestLoginResult readGuestLoginResult(const QJsonObject &json)
{
    return readRecord<GuestLoginResult>(json["profile"].toObject());
}
