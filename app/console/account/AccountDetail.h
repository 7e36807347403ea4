#pragma once

#include "console/account/UserActionPolicy.h"
#include "console/accountlist/AdminUserRecord.h"
#include "core/record/FittingValue.h"

#include <QJsonDocument>

/// A title that an account has.
struct UserTitleHolding {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(qint64, titleId)
    FIELD(QString, unlockTime)
    FIELD(std::optional<QString>, expireTime)
    FIELD(QString, titleName)
    FIELD(std::optional<QString>, titleDesc)
    FIELD(int, titleType, 1)
    FIELD(int, rarity, 1)
    FIELD(int, isLimit)

    bool operator==(const UserTitleHolding &) const = default;
};

struct LatestLogin {
    Q_GADGET
    FIELD(QString, platform)
    FIELD(QString, appVersion)
    FIELD(QString, loginAt)
    /// May hold several addresses, with commas between them. The first is the user's.
    FIELD(QString, loginIp)
    FIELD(QString, lastActiveAt)
    FIELD(QString, lastActivePlatform)
    FIELD(QString, lastActiveVersion)

    bool operator==(const LatestLogin &) const = default;
};

struct LoginLog {
    Q_GADGET
    FIELD(QString, createdAt)
    FIELD(QString, ip)
    FIELD(QString, platform)
    FIELD(QString, version)

    bool operator==(const LoginLog &) const = default;

    void finishReading(const QJsonObject &json)
    {
        const QJsonObject program = QJsonDocument::fromJson(json["detail"].toString().toUtf8()).object();
        platform = valueIn<QString>(program, "platform").trimmed();
        version = valueIn<QString>(program, "version").trimmed();
    }
};

/// All that administrators see of one account.
struct AccountDetail {
    Q_GADGET
    FIELD(std::optional<AdminUserRecord>, user)
    FIELD(QList<UserTitleHolding>, titles)
    FIELD(qint64, creditBalance)
    FIELD(std::optional<LatestLogin>, latestLogin)
    FIELD(QList<LoginLog>, loginLogs)
    FIELD(QList<UserActionPolicy>, policies)

    bool operator==(const AccountDetail &) const = default;
};
