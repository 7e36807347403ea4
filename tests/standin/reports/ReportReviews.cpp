/*
 * Lets moderators list, open and settle what users have reported. The reports stay in Reports,
 * where an id is a place counted from 1, and recordFor() joins each with its reporter and its
 * target when it is asked for. Requests about one report pass through find(), which refuses ids
 * outside the list. The three actions share one handler that differs only in the status it sets.
 */
#include "ReportReviews.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

ReportReviews::ReportReviews(Administrators &administrators, Accounts &accounts, Reports &reports,
                             const Targets &targets)
    : m_accounts(accounts)
    , m_reports(reports)
    , m_targets(targets)
{
    administrators.answer("GET /api/report/manage/list", [this](const Request &request) {
        QJsonArray found;
        for (qint64 id = m_reports.reports.size(); id > 0; --id) { // the latest first
            const QJsonObject record = recordFor(id);
            // Stays without a value when the target is gone; the search then covers only the
            // reason.
            const QJsonValue title = record["target"]["title"];
            if (request.wants("status", record["status"]) && request.wants("targetType", record["target_type"])
                && request.looksFor(record["reason_detail"].toString() + title.toString()))
                found += record;
        }
        return withListNamed("items", pageOf(found, request));
    });
    administrators.answer("GET /api/report/manage/*", [this](const Request &request) {
        // Called only for its check, because recordFor() takes the id as valid.
        find(request);
        QJsonObject report = recordFor(request.ids.first().toLongLong());
        // The detail has reporter and target beside the report instead of inside it. QJsonObject
        // leaves out a key without a value, so a missing target gives no key.
        const QJsonValue reporter = report.take("reporter");
        const QJsonValue target = report.take("target");
        return QJsonObject{{"report", report}, {"reporter", reporter}, {"target", target}};
    });
    const auto answer = [&](const QString &action, int status) {
        administrators.answer("POST /api/report/manage/*/" + action, [=, this](const Request &request) {
            Reports::Report &report = find(request);
            // No step may repeat the present status, and processing starts only from pending. So 1
            // to 2 to 3 passes, as does 1 straight to 3, but 3 back to 2 is refused. A resolved
            // report can still be rejected, and the reverse.
            if (report.status == status || (status == Reports::processing && report.status != Reports::pending))
                throw Refusal{400};
            report.status = status;
            // Each step replaces the result of the one before.
            report.result = request.text("dispose_result");
            return QJsonObject();
        });
    };
    answer("process", Reports::processing);
    answer("resolve", Reports::resolved);
    answer("reject", Reports::rejected);
}

Reports::Report &ReportReviews::find(const Request &request)
{
    // Text that is not a number becomes 0 and is refused with the other ids out of range.
    const qint64 id = request.ids.first().toLongLong();
    if (id < 1 || id > m_reports.reports.size())
        throw Refusal{404, "no such report", 404};
    return m_reports.reports[id - 1];
}

QJsonObject ReportReviews::recordFor(qint64 id) const
{
    const Reports::Report &report = m_reports.reports[id - 1];
    QJsonObject record = partOf(report.sent, "target_type target_id reason_type reason_detail");
    record["id"] = id;
    record["status"] = report.status;
    record["user_uuid"] = report.reporter;
    record["created_at"] = report.time.toString(Qt::ISODateWithMs);
    record["reporter"] = partOf(m_accounts.withUuid(report.reporter)->profile, "user_uuid public_id username nickname");
    if (!report.result.isEmpty())
        record["dispose_result"] = report.result;
    // Looked up anew each time, so the title is the present one and not that from the time of the
    // report.
    const QJsonValue target = m_targets.find(record["target_type"].toInt(), record["target_id"].toInteger());
    if (!target.isNull())
        record["target"] = target;
    return record;
}

} // namespace standin
