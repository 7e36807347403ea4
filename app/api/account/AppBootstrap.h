#pragma once

#include "api/account/Announcement.h"
#include "api/account/UserProfile.h"

/// Switches of the program that the server controls.
struct AppFeatures {
    Q_GADGET
    FIELD(bool, commentEntryVisible, true)
    FIELD(bool, commentRequireQualified, true)
    FIELD(bool, inviteEnabled)

    bool operator==(const AppFeatures &) const = default;
};

struct AppConfig {
    Q_GADGET
    FIELD(AppFeatures, features)

    bool operator==(const AppConfig &) const = default;
};

/// The newest version that the server offers.
struct AppVersionInfo {
    Q_GADGET
    FIELD(qint64, versionCode)
    FIELD(QString, versionName, "0.0.0")
    FIELD(std::optional<QString>, downloadUrl)
    FIELD(std::optional<QString>, updateLog)
    FIELD(bool, needUpdate)
    FIELD(bool, forceUpdateRequired)

    bool operator==(const AppVersionInfo &) const = default;
};

/// What the server tells at every start: who is signed in, if anyone, and what the program may offer.
struct AppBootstrap {
    Q_GADGET
    FIELD(std::optional<UserProfile>, user)
    FIELD(std::optional<UserTitle>, currentTitle)
    FIELD(std::optional<qint64>, unreadCount)
    FIELD(std::optional<qint64>, creditBalance)
    FIELD(AppConfig, app)
    FIELD(std::optional<AppVersionInfo>, version)
    FIELD(QList<Announcement>, announcements)
    FIELD(std::optional<QString>, inviteCode)

    bool operator==(const AppBootstrap &) const = default;
};
