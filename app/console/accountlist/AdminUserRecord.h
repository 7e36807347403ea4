#pragma once

#include "core/json/JsonText.h"
#include "core/record/Record.h"

/// An account as administrators get it.
struct AdminUserRecord {
    Q_GADGET
    /// Tells them apart, also when one has no uuid.
    FIELD(QString, key)
    FIELD(QString, userUuid)
    FIELD(qint64, publicId)
    FIELD(QString, username)
    FIELD(QString, nickname)
    FIELD(std::optional<QString>, avatar)
    FIELD(std::optional<QString>, email)
    /// 2 for a banned one. A UserProfile counts otherwise.
    FIELD(int, status, 1)
    /// 2 for an administrator. The server may have others.
    FIELD(int, role, 1)
    FIELD(qint64, workCount)
    FIELD(qint64, likeCount)
    FIELD(QString, createdAt)

    bool isBanned() const { return status == 2; }
    bool operator==(const AdminUserRecord &) const = default;

    void finishReading(const QJsonObject &json) { key = userUuid.isEmpty() ? writeJson(json) : userUuid; }
};
