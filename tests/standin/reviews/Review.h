#pragma once

#include "standin/server/Request.h"

#include <QJsonArray>

namespace standin {

/// What moderators have decided about something that a user has made.
struct Review {
    /// The oldest first.
    QJsonArray logs;

    /// Changes the status in the record, and writes it down.
    void decide(QJsonObject &record, const QString &action, int status, int stage, const QString &remark = {});
};

/// What a moderator says to his decision.
QString remarkOf(const Request &request);

} // namespace standin
