/*
 * Lets moderators pass or reject the photos of finished works. PhotoQueue supplies the query for
 * fetch and the choice of decisions, while send puts the id and the decision into the path and the
 * remark into the body.
 */
#include "PhotoReviews.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

static constexpr Endpoint<2> deciding{"/api/artwork/real-photos/review/*/*"};

const QList<Decision> &PhotoReviews::decisions() const
{
    // With these statuses, photos at 1 are offered only "reject", those at 3 only "pass", and
    // others both.
    static const QList<Decision> all{
        approving({.name = "pass", .statuses = {accepted}, .done = "adminApproved"}),
        rejecting({.name = "reject",
                   .longestRemark = 200,
                   .statuses = {refused},
                   .done = "adminRejected",
                   .title = "adminPhotosReject",
                   .hint = "adminPhotosRejectHint",
                   .confirmation = "adminConfirmReject"}),
    };
    return all;
}

QCoro::Task<ListPage<ReviewedPhotos>> PhotoReviews::fetch(int page, int pageSize)
{
    return fetchPage<ReviewedPhotos>(shared<HttpClient>(), ApiPath::artworkRealPhotosReviewList, page, pageSize,
                                     query());
}

QCoro::Task<std::optional<ReviewedPhotos>> PhotoReviews::fetchNow(ReviewedPhotos photos) { return findInQueue(photos); }

QCoro::Task<> PhotoReviews::send(ReviewedPhotos photos, Decision decision, QVariant answer)
{
    co_await shared<HttpClient>().postApi(deciding.of({photos.id, decision.path()}), remarkBody(answer));
}
