/*
 * Describes a user as the server sends one, together with the codes for gender, role and status.
 * The counts and dates are plain values with defaults, while what a user may lack is optional.
 */
#pragma once

#include "api/account/UserTitle.h"

// The codes are written out for each name because they need not follow the order of the names: in
// UserStatus normal comes first but has 1, and disabled comes second but has 0.
ENUMERATION(Gender, unknown, male, female)
ENUM_CODES(Gender, {unknown, 0}, {male, 1}, {female, 2})

ENUMERATION(UserRole, normal, admin)
ENUM_CODES(UserRole, {normal, 1}, {admin, 2})

ENUMERATION(UserStatus, normal, disabled, cancelled, deactivating)
ENUM_CODES(UserStatus, {normal, 1}, {disabled, 0}, {cancelled, 2}, {deactivating, 3})

struct UserProfile {
    // Any field that differs makes two profiles unequal, so a new like or follower is enough to
    // count as a change.
    Q_GADGET
    FIELD(qint64, id)
    FIELD(std::optional<qint64>, publicId)
    FIELD(QString, userUuid)
    FIELD(QString, username)
    FIELD(QString, nickname)
    FIELD_FROM("avatar avatarUrl", std::optional<QString>, avatar)
    FIELD(std::optional<QString>, bgImage)
    FIELD(std::optional<QString>, email)
    FIELD(std::optional<QString>, phone)
    FIELD(std::optional<QString>, signature)
    FIELD(Gender, gender)
    FIELD(qint64, exp)
    FIELD(UserRole, role)
    FIELD(UserStatus, status)
    FIELD(qint64, fansCount)
    FIELD(qint64, followCount)
    FIELD(qint64, workCount)
    FIELD(qint64, likeCount)
    FIELD(qint64, favoriteCount)
    FIELD(QDateTime, createdAt, QDateTime::fromSecsSinceEpoch(0))
    FIELD(QDateTime, updatedAt, QDateTime::fromSecsSinceEpoch(0))
    FIELD(std::optional<QDateTime>, lastLoginAt)
    FIELD(qint64, userLevel, 1)
    FIELD(std::optional<qint64>, currentTitleId)
    FIELD(std::optional<UserTitle>, currentTitle)
    FIELD(bool, isQualified)
    FIELD(bool, isGuest)

    bool operator==(const UserProfile &) const = default;

    /// The type of the account also tells a guest.
    void finishReading(const QJsonObject &json);
};
