#include "HomeworkReviews.h"

#include "api/client/FetchPage.h"
#include "api/homework/Homeworks.h"

static constexpr Endpoint list{"/api/homework/review/list"};
static constexpr Endpoint<2> deciding{"/api/homework/review/*/*"};

const QList<Decision> &HomeworkReviews::decisions() const
{
    static const int accepted = codeOf(HomeworkStatus::accepted);
    static const int rejected = codeOf(HomeworkStatus::rejected);
    static const QList<Decision> all{
        {.name = "reject",
         .label = "adminReject",
         .symbol = "cancel",
         .longestRemark = 200,
         .statuses = {rejected},
         .done = "adminRejected",
         .title = "adminHomeworkReject",
         .hint = "adminHomeworkRejectHint"},
        {.name = "takedown",
         .label = "adminTakeDown",
         .symbol = "archive",
         .look = DecisionLook::severe,
         .statuses = {rejected},
         .done = "adminTakenDown"},
        {.name = "pass",
         .label = "adminApprove",
         .symbol = "check_circle",
         .look = DecisionLook::main,
         .statuses = {accepted},
         .done = "adminApproved"},
    };
    return all;
}

QStringList HomeworkReviews::offered(const ReviewedHomework &homework) const
{
    switch (homework.status) {
    case HomeworkStatus::accepted:
        return {"reject", "takedown"};
    case HomeworkStatus::rejected:
        return {"pass"};
    case HomeworkStatus::pending:
        break;
    }
    return {"reject", "takedown", "pass"};
}

ServerRecords *HomeworkReviews::records() { return &shared<Homeworks>(); }

QCoro::Task<ListPage<ReviewedHomework>> HomeworkReviews::fetch(int page, int pageSize)
{
    return fetchPage<ReviewedHomework>(shared<HttpClient>(), list, page, pageSize, query());
}

QCoro::Task<std::optional<ReviewedHomework>> HomeworkReviews::fetchNow(ReviewedHomework homework)
{
    return findInQueue(homework);
}

QCoro::Task<> HomeworkReviews::send(ReviewedHomework homework, Decision decision, QVariant answer)
{
    co_await shared<HttpClient>().postApi(deciding.of({homework.id, decision.path()}), remarkBody(answer));
}
