/*
 * Fetches the list of reasons and posts a report as JSON, leaving out what the user didn't fill
 * in.
 */
#include "Reports.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

QCoro::Task<QList<ReportReason>> Reports::fetchReasons()
{
    return fetchList<ReportReason>(m_client, ApiPath::reportReasons);
}

QCoro::Task<> Reports::submit(Report report)
{
    // The type is sent as its code, a tip for example as 6.
    QJsonObject body{
        {"target_type", codeOf(report.targetType)}, {"target_id", report.targetId}, {"reason_type", report.reason}};
    // A detail of nothing but spaces counts as none.
    if (const QString detail = report.detail.trimmed(); !detail.isEmpty())
        body["reason_detail"] = detail;
    if (!report.evidence.isEmpty())
        body["evidence_images"] = QJsonArray::fromStringList(report.evidence);
    co_await m_client.postApi(ApiPath::report, body);
}
