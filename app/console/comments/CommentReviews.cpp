/*
 * Fills the queue of comments under review and carries out decisions about them. offered() picks
 * names by the state of a comment, and decisions() describes what stands behind each name, so both
 * must use the same ones. fetch() gets the list, while fetchNow() and the detail view ask one
 * address for a single comment and read different parts of the answer.
 */
#include "CommentReviews.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/comments/Comments.h"
#include "console/comments/CommentReviewDetail.h"
#include "console/list/SearchedNumber.h"

static constexpr Endpoint<1> single{"/api/comment/review/*"};
static constexpr Endpoint<2> deciding{"/api/comment/review/*/*"};

const QList<Decision> &CommentReviews::decisions() const
{
    static const int normal = codeOf(CommentModerationStatus::normal);
    static const int selfOnly = codeOf(CommentModerationStatus::selfOnly);
    static const int takenDown = codeOf(CommentModerationStatus::takenDown);
    // The statuses are the codes that a comment may end with: 1 after a pass, and either 4 or 3
    // after a rejection.
    static const Decision pass = approving({.name = "pass",
                                            .statuses = {normal},
                                            .done = "adminCommentApprovedMsg",
                                            .title = "adminReviewApproved",
                                            .hint = "adminHintPassRemark"});
    // "restore" is derived from "pass", so a change to the statuses or texts of that one has to
    // suit both.
    static const QList<Decision> all{
        pass,
        pass.as("restore", "adminCommentRestorePublic"),
        rejecting({.name = "reject",
                   .statuses = {takenDown, selfOnly},
                   .done = "adminCommentRejectedMsg",
                   .title = "adminReviewRejected",
                   .hint = "adminCommentHintRejectReason"}),
        {.name = "self-only",
         .label = "adminSelfOnly",
         .symbol = "visibility_off",
         .statuses = {selfOnly},
         .done = "adminCommentSelfVisibleMsg",
         .title = "adminCommentSetSelfVisible",
         .hint = "adminCommentHintReason"},
        takingDown({.name = "takedown",
                    .statuses = {takenDown},
                    .done = "adminCommentTakenDownMsg",
                    .title = "adminCommentTakeDown",
                    .hint = "adminCommentHintTakeDownReasonNotify"}),
    };
    return all;
}

QStringList CommentReviews::offered(const ReviewedComment &comment) const
{
    // The stage goes before the status. A comment that is already normal but waits for manual
    // review gets the three decisions of a review, not "self-only" and "takedown".
    if (comment.reviewStage == CommentModerationStage::manualReview)
        return {"pass", "reject", "self-only"};
    switch (comment.status) {
    case CommentModerationStatus::reviewing:
        return {"pass", "reject", "self-only"};
    case CommentModerationStatus::normal:
        return {"self-only", "takedown"};
    case CommentModerationStatus::selfOnly:
        return {"restore", "takedown"};
    case CommentModerationStatus::takenDown:
        return {"restore"};
    }
    // Only a status outside the four enumerators gets here, and it is offered no decision.
    return {};
}

ServerRecords *CommentReviews::records() { return &shared<Comments>(); }

QCoro::Task<ListPage<ReviewedComment>> CommentReviews::fetch(int page, int pageSize)
{
    Query query;
    // Each of these two parts has its own filter. Both send the code 2, but under different keys:
    // once it is the status reviewing, once the stage manualReview. The part "all" gets neither.
    if (part() == "reviewing")
        query += {"status", codeOf(CommentModerationStatus::reviewing)};
    if (part() == "manualReview")
        query += {"reviewStage", codeOf(CommentModerationStage::manualReview)};
    query += {{"targetId", numberIn(keyword())}, {"keyword", unlessEmpty(keyword())}};
    return fetchPage<ReviewedComment>(shared<HttpClient>(), ApiPath::commentReviewList, page, pageSize, query);
}

static QCoro::Task<CommentReviewDetail> fetchDetail(HttpClient &client, qint64 id)
{
    co_return readRecord<CommentReviewDetail>(foundIn(co_await client.getApi(single.of({id}))));
}

LoadedValue *CommentReviews::detailOf(const QVariant &id) { return loadDetail(fetchDetail, id); }

QCoro::Task<std::optional<ReviewedComment>> CommentReviews::fetchNow(ReviewedComment comment)
{
    const QJsonObject answer = co_await shared<HttpClient>().getApi(single.of({comment.id}));
    auto now = readRecord<ReviewedComment>(foundIn(answer["comment"].toObject()));
    // The answer may name the author beside the comment instead of within it. Without this step,
    // the comment read anew would then have none.
    if (!now.author)
        now.author = valueIn<std::optional<UserSummary>>(answer, "author");
    co_return now;
}

QCoro::Task<> CommentReviews::send(ReviewedComment comment, Decision decision, QVariant answer)
{
    // The id and the decision fill the two stars of the address, so the body carries only the
    // remark.
    co_await shared<HttpClient>().postApi(deciding.of({comment.id, decision.path()}), remarkBody(answer));
}
