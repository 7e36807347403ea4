/*
 * Describes a title with its rarity, whose codes start at 1, and with an expiry time that may be
 * absent.
 */
#pragma once

#include "core/record/Record.h"

ENUMERATION(TitleRarity, common, rare, epic, legendary)
ENUM_CODES(TitleRarity, {common, 1}, {rare, 2}, {epic, 3}, {legendary, 4})

/// A badge that a user owns and may wear.
struct UserTitle {
    // The server's name for isLimited is isLimit.
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, titleName)
    FIELD(std::optional<QString>, titleDesc)
    FIELD(TitleRarity, rarity)
    FIELD_FROM("isLimit", bool, isLimited)
    FIELD(std::optional<QDateTime>, limitExpireTime)

    bool operator==(const UserTitle &) const = default;
};
