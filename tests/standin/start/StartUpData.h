#pragma once

#include "standin/notifications/Notifications.h"

namespace standin {

/// What the program asks before anybody does anything: its start-up data and the public configuration.
class StartUpData {
public:
    StartUpData(PathServer &server, Accounts &accounts, Notifications &notifications);

    QJsonObject features{{"commentEntryVisible", true},  {"commentRequireQualified", true}, {"inviteEnabled", true},
                         {"registerEmailVerify", false}, {"uploadMaxSize", 10485760},       {"aiPixelEnabled", true},
                         {"creditsEntryVisible", true}};
    QJsonObject version{{"versionCode", 1},
                        {"versionName", "1.0.0"},
                        {"channel", "windows"},
                        {"needUpdate", false},
                        {"forceUpdateRequired", false}};
    QJsonArray announcements;
    /// All that can be read later.
    QJsonArray pastAnnouncements;
    /// What the about page says. Without it, the program has texts of its own.
    QJsonObject info;
    QJsonObject publicConfig{{"registerEmailVerify", false},
                             {"wechatLoginEnabled", false},
                             {"wechatLoginAppId", {}},
                             {"nicknameChangeLimit", 3}};
};

} // namespace standin
