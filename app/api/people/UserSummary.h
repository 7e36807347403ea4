#pragma once

#include "api/account/UserTitle.h"
#include "api/changes/Mark.h"

/// What others see of a user, wherever he is named.
struct UserSummary {
    Q_GADGET
    /// The nickname, or the username where there is none.
    Q_PROPERTY(QString displayName READ displayName)
    FIELD_FROM("userUuid uuid", QString, uuid)
    /// The number in the address of the homepage.
    FIELD(std::optional<qint64>, publicId)
    FIELD(QString, username)
    FIELD(QString, nickname)
    FIELD_FROM("avatar avatarUrl", std::optional<QString>, avatar)
    FIELD(std::optional<UserTitle>, currentTitle)
    /// By whoever is signed in.
    FIELD(Mark, isFollowed)
    FIELD(Mark, isBlocked)

    /// In one line, and without signs that would turn the text beside it around.
    QString displayName() const;

    bool operator==(const UserSummary &) const = default;
};
