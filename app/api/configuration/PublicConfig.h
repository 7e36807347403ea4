/*
 * Holds what the public configuration request answers: which sign-in methods and email checks are
 * on, the ids they need, and limits for changing the profile.
 */
#pragma once

#include "core/record/Record.h"

/// What the server tells everyone about signing in.
struct PublicConfig {
    Q_GADGET
    FIELD(bool, registerEmailVerify)
    FIELD(bool, resetEmailVerify)
    FIELD(bool, wechatLoginEnabled)
    FIELD(QString, wechatLoginAppId)
    FIELD(bool, googleLoginEnabled)
    FIELD(QString, googleLoginWebClientId)
    FIELD(QString, googleLoginAndroidClientId)
    FIELD(qint64, nicknameChangeLimit)
    FIELD(qint64, avatarChangeLimit)
    FIELD(qint64, genderChangeLimit)

    bool operator==(const PublicConfig &) const = default;
};
