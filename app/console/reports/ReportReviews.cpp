/*
 * Lists what people have reported, loads single reports and sends what moderators decide. detailOf
 * and fetchNow share fetchReport, which puts the separate pieces of an answer together into one
 * AdminReport. offered goes by the status to pick names from decisions(), and send posts the
 * chosen decision with its note.
 */
#include "ReportReviews.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

static constexpr Endpoint<1> single{"/api/report/manage/*"};
static constexpr Endpoint<2> deciding{"/api/report/manage/*/*"};

const QList<Decision> &ReportReviews::decisions() const
{
    static const QList<Decision> all{
        {.name = "process",
         .label = "statusProcessing",
         .symbol = "timelapse",
         .statuses = {codeOf(ReportStatus::processing)},
         .done = "adminReportChanged",
         .title = "adminReportMarkProcessing",
         .hint = "adminReportHintProcessing"},
        {.name = "resolve",
         .label = "statusProcessed",
         .symbol = "check_circle",
         .look = DecisionLook::main,
         .statuses = {codeOf(ReportStatus::resolved)},
         .done = "adminReportChanged",
         .title = "adminReportMarkProcessed",
         .hint = "adminReportHintResult"},
        rejecting({.name = "reject",
                   .statuses = {codeOf(ReportStatus::rejected)},
                   .done = "adminReportChanged",
                   .title = "adminReportReject",
                   .hint = "adminReportHintReject"}),
    };
    return all;
}

QStringList ReportReviews::offered(const AdminReport &report) const
{
    // A report never goes back to pending, and once it is closed only the opposite verdict is
    // left: a resolved one can still be rejected, and the other way round.
    switch (report.status) {
    case ReportStatus::pending:
        return {"process", "resolve", "reject"};
    case ReportStatus::processing:
        return {"resolve", "reject"};
    case ReportStatus::resolved:
        return {"reject"};
    case ReportStatus::rejected:
        return {"resolve"};
    }
    return {};
}

QCoro::Task<ListPage<AdminReport>> ReportReviews::fetch(int page, int pageSize)
{
    // codeNamed gives an empty QVariant for names that the enumeration lacks, so "all" needs no
    // case of its own, while "pending" becomes 1.
    const Query query{{"status", codeNamed<ReportStatus>(part())},
                      {"targetType", codeNamed<ReportTargetType>(m_targetType)},
                      {"keyword", unlessEmpty(keyword())}};
    return fetchPage<AdminReport>(shared<HttpClient>(), ApiPath::reportManageList, page, pageSize, query);
}

static QCoro::Task<AdminReport> fetchReport(HttpClient &client, qint64 id)
{
    const QJsonObject answer = foundIn(co_await client.getApi(single.of({id})));
    // The answer has the reporter and the target beside the report, but AdminReport has them as
    // fields. Moving them inside first lets a single readRecord fill everything.
    QJsonObject report = answer["report"].toObject();
    report["reporter"] = answer["reporter"];
    report["target"] = answer["target"];
    co_return readRecord<AdminReport>(report);
}

LoadedValue *ReportReviews::detailOf(const QVariant &id) { return loadDetail(fetchReport, id); }

QCoro::Task<std::optional<AdminReport>> ReportReviews::fetchNow(AdminReport report)
{
    co_return co_await fetchReport(shared<HttpClient>(), report.id);
}

QCoro::Task<> ReportReviews::send(AdminReport report, Decision decision, QVariant answer)
{
    // A note of nothing but spaces counts as none and leaves the body empty.
    const QString note = answer.toString().trimmed();
    co_await shared<HttpClient>().postApi(deciding.of({report.id, decision.path()}),
                                          note.isEmpty() ? QJsonObject() : QJsonObject{{"dispose_result", note}});
}
