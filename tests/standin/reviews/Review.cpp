/*
 * Writes a decision into a record and logs what it changed.
 */
#include "Review.h"

#include <QDateTime>

namespace standin {

void Review::decide(QJsonObject &record, const QString &action, int status, int stage, const QString &remark)
{
    // Built before the record changes, because the "from_" fields need its old values. Ids count
    // from 1.
    QJsonObject log{{"id", logs.size() + 1},
                    {"action", action},
                    {"from_status", record["status"]},
                    {"to_status", status},
                    {"from_review_stage", record["review_stage"]},
                    {"to_review_stage", stage},
                    {"created_at", QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs)}};
    record["status"] = status;
    record["review_stage"] = stage;
    // Without a new remark, the one from an earlier decision must not remain.
    record.remove("review_remark");
    if (!remark.isEmpty())
        log["remark"] = record["review_remark"] = remark;
    logs += log;
}

QString remarkOf(const Request &request) { return request.text("remark").trimmed(); }

} // namespace standin
