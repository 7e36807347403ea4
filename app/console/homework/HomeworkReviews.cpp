/*
 * Supplies what the review queue needs for homework: its decisions, its pages and the request that
 * sends a decision. The base class sets the order: fetchNow() comes before send(), which gets the
 * homework as just fetched.
 */
#include "HomeworkReviews.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/homework/Homeworks.h"

static constexpr Endpoint<2> deciding{"/api/homework/review/*/*"};

const QList<Decision> &HomeworkReviews::decisions() const
{
    // Only "reject" has a title and so opens a dialog; the others are sent at the press.
    static const QList<Decision> all{
        approving({.name = "pass", .statuses = {accepted}, .done = "adminApproved"}),
        rejecting({.name = "reject",
                   .longestRemark = 200,
                   .statuses = {refused},
                   .done = "adminRejected",
                   .title = "adminHomeworkReject",
                   .hint = "adminHomeworkRejectHint",
                   .confirmation = "adminConfirmReject"}),
        takingDown({.name = "takedown", .statuses = {refused}, .done = "adminTakenDown"}),
    };
    return all;
}

ServerRecords *HomeworkReviews::records() { return &shared<Homeworks>(); }

QCoro::Task<ListPage<ReviewedHomework>> HomeworkReviews::fetch(int page, int pageSize)
{
    return fetchPage<ReviewedHomework>(shared<HttpClient>(), ApiPath::homeworkReviewList, page, pageSize, query());
}

QCoro::Task<std::optional<ReviewedHomework>> HomeworkReviews::fetchNow(ReviewedHomework homework)
{
    // The search goes through fetch() in pages of 50. With 120 entries above the homework it
    // starts at page 3.
    return findInQueue(homework);
}

QCoro::Task<> HomeworkReviews::send(ReviewedHomework homework, Decision decision, QVariant answer)
{
    // Passing homework 12 puts 12 and "pass" into the path; without a remark the body is empty.
    co_await shared<HttpClient>().postApi(deciding.of({homework.id, decision.path()}), remarkBody(answer));
}
