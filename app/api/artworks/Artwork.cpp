/*
 * Turns the reviewers' findings into a text key: accepted photos have none, else the first look
 * decides, and a code without its own case reads as still under review.
 */
#include "Artwork.h"

#include "core/failure/TextKey.h"

QString RealPhotos::review() const
{
    constexpr int isAccepted = 1;
    if (status == isAccepted)
        return {};
    // Blanks alone count as no reason.
    const QString reason = aiReviewReason.value_or(QString()).trimmed();
    switch (aiReviewStatus) {
    case 2:
        return reason.isEmpty() ? "publishRealPhotosRejected"
                                : textKeyWith("publishRealPhotosRejectedWithReason", {{"reason", reason}});
    case 3:
        return "homeworkReviewUncertain";
    case 4:
        return "homeworkReviewFailed";
    default:
        return "publishResultReviewing";
    }
}
