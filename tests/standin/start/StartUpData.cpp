#include "StartUpData.h"

#include "standin/server/Pages.h"

namespace standin {

StartUpData::StartUpData(PathServer &server, Accounts &accounts, const Notifications &notifications,
                         const Announcements &announcements, const AppVersions &versions)
{
    server.answer("GET /api/app/init", [&](const Request &request) {
        QJsonObject data{{"app", QJsonObject{{"features", features}}},
                         {"version", versions.forProgram(request)},
                         {"announcements", announcements.forEverybody()}};
        if (const Account *account = accounts.ofOptional(request)) {
            data["user"] = accounts.profileOf(*account);
            data["currentTitle"] = account->profile["current_title"];
            data["unreadCount"] = notifications.unreadOf(*account);
            data["creditBalance"] = account->credits();
            data["inviteCode"] = account->inviteCode();
        }
        return data;
    });
    server.answer("GET /api/app/announcements",
                  [&](const Request &request) { return pageOf(announcements.forEverybody(), request); });
    server.answer("GET /api/app/info", [this](const Request &) { return info; });
    server.answer("GET /api/config/public", [this](const Request &) { return publicConfig; });
}

} // namespace standin
