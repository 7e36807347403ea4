#pragma once

#include "standin/announcements/Announcements.h"
#include "standin/notifications/Notifications.h"
#include "standin/versions/AppVersions.h"

namespace standin {

/// What the program asks before anybody does anything: its start-up data and the public configuration.
class StartUpData {
public:
    StartUpData(PathServer &server, Accounts &accounts, const Notifications &notifications,
                const Announcements &announcements, const AppVersions &versions);

    QJsonObject features{{"commentEntryVisible", true},  {"commentRequireQualified", true}, {"inviteEnabled", true},
                         {"registerEmailVerify", false}, {"uploadMaxSize", 10485760},       {"aiPixelEnabled", true},
                         {"creditsEntryVisible", true}};
    /// What the about page says. Without it, the program has texts of its own.
    QJsonObject info;
    QJsonObject publicConfig{{"registerEmailVerify", false}, {"resetEmailVerify", false}, {"wechatLoginEnabled", false},
                             {"wechatLoginAppId", {}},       {"nicknameChangeLimit", 3},  {"avatarChangeLimit", 3},
                             {"genderChangeLimit", 1}};
};

} // namespace standin
