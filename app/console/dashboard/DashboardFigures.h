#pragma once

#include "core/record/Record.h"

/// How many used the program within some days.
struct ActiveUsers {
    Q_GADGET
    FIELD(qint64, total)
    FIELD(qint64, totalDevices)
    FIELD(qint64, loggedIn)
    FIELD(qint64, anonymous)

    bool operator==(const ActiveUsers &) const = default;
};

/// Those of them who have something in common.
struct UserGroup {
    Q_GADGET
    FIELD(QString, platform)
    FIELD(QString, appVersion)
    FIELD(QString, date)
    FIELD(qint64, userCount)
    FIELD(qint64, deviceCount)
    /// What part of all in its list they are, from 0 to 1.
    FIELD(double, share)

    bool operator==(const UserGroup &) const = default;
};

/// One day, with those who used the program on each platform.
struct UsageOfDay {
    Q_GADGET
    FIELD(QString, date)
    FIELD(QList<UserGroup>, platforms)
    FIELD(qint64, userCount)

    bool operator==(const UsageOfDay &) const = default;
};

/// How much the program is used.
struct DashboardFigures {
    Q_GADGET
    FIELD(QString, date)
    FIELD(ActiveUsers, dau)
    FIELD(ActiveUsers, wau)
    FIELD(ActiveUsers, mau)
    FIELD(ActiveUsers, rangeActive)
    FIELD(qint64, newDevices)
    FIELD(qint64, newUsers)
    /// In seconds.
    FIELD(qint64, avgSessionDuration)
    FIELD(qint64, totalSessions)
    FIELD(QList<UserGroup>, platformDistribution)
    FIELD(QList<UserGroup>, versionDistribution)
    FIELD(QList<UserGroup>, platformVersionDistribution)
    /// The latest seven, the newest first.
    FIELD(QList<UsageOfDay>, latestDays)

    bool operator==(const DashboardFigures &) const = default;

    void finishReading(const QJsonObject &json);
};
