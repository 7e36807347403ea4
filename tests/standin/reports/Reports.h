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
            reports += {accounts.of(request).uuid(), request.json()};
            return QJsonObject{{"id", reports.size()}};
        });
    }

    struct Report {
        /// The uuid of the account.
        QString reporter;
        QJsonObject sent;
        int status = pending;
        /// What the moderators say to it.
        QString result = {};
        QDateTime time = QDateTime::currentDateTimeUtc();
    };
    static constexpr int pending = 1;
    static constexpr int processing = 2;
    static constexpr int resolved = 3;
    static constexpr int rejected = 4;

    /// Without any, the program has its own.
    QJsonArray reasons;
    /// The oldest first. Their ids are their places, counted from 1.
    QList<Report> reports;
};

} // namespace standin
