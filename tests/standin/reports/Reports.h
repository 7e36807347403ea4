#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// What users have told the moderators.
class Reports {
public:
    Reports(PathServer &server, Accounts &accounts)
    {
        server.answer("GET /api/report/reasons", [this](const Request &) { return QJsonObject{{"list", reasons}}; });
        server.answer("POST /api/report", [&, this](const Request &request) {
            accounts.of(request);
            reports += request.json();
            return QJsonObject{{"id", reports.size()}};
        });
    }

    /// Without any, the program has its own.
    QJsonArray reasons;
    QList<QJsonObject> reports;
};

} // namespace standin
