#pragma once

#include "core/json/JsonText.h"
#include "core/record/Record.h"

/// Who has signed in, and where he did so last.
struct RecentLoginUser {
    Q_GADGET
    /// Tells them apart, also when one has no uuid.
    FIELD(QString, key)
    FIELD(QString, userUuid)
    FIELD(std::optional<qint64>, publicId)
    FIELD(QString, username)
    FIELD(QString, nickname)
    FIELD(std::optional<QString>, avatar)
    /// 2 for an administrator.
    FIELD(int, role, 1)
    FIELD(QString, lastLoginAt)
    /// May hold several addresses, with commas between them. The first is the user's.
    FIELD(QString, lastLoginIp)
    FIELD(QString, lastLoginPlatform)
    FIELD(QString, lastLoginVersion)
    FIELD(QString, lastActiveAt)

    bool operator==(const RecentLoginUser &) const = default;

    void finishReading(const QJsonObject &json) { key = userUuid.isEmpty() ? writeJson(json) : userUuid; }
};
