#include "StartUpData.h"

namespace standin {

StartUpData::StartUpData(PathServer &server, Accounts &accounts)
{
    server.answer("GET /api/app/init", [&](const Request &request) {
        QJsonObject data{
            {"app", QJsonObject{{"features", features}}}, {"version", version}, {"announcements", announcements}};
        if (const Account *account = accounts.ofOptional(request)) {
            data["user"] = account->profile;
            data["currentTitle"] = account->profile["current_title"];
            data["unreadCount"] = account->unreadCount;
            data["creditBalance"] = account->credits;
            data["inviteCode"] = "BEAD" + account->profile["id"].toVariant().toString();
        }
        return data;
    });
    server.answer("GET /api/app/announcements", [this](const Request &request) {
        const qsizetype pageSize = request.number("pageSize", 20);
        const qsizetype first = (request.number("page", 1) - 1) * pageSize;
        QJsonArray list;
        for (qsizetype place = first; place < std::min(first + pageSize, pastAnnouncements.size()); ++place)
            list << pastAnnouncements[place];
        return QJsonObject{{"list", list}, {"total", pastAnnouncements.size()}};
    });
    server.answer("GET /api/app/info", [this](const Request &) { return info; });
    server.answer("GET /api/config/public", [this](const Request &) { return publicConfig; });
}

} // namespace standin
