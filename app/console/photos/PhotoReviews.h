/*
 * Joins the typed queue of ReviewQueueOf with the rules of PhotoQueue, whose query() and
 * offeredFor() the methods here build on.
 */
#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/photos/PhotoQueue.h"
#include "console/photos/ReviewedPhotos.h"

/// The photos of finished works that moderators look at.
class PhotoReviews : public ReviewQueueOf<ReviewedPhotos, PhotoQueue> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;

protected:
    const QList<Decision> &decisions() const override;
    // Only the status counts, so photos of the same status get the same choices.
    QStringList offered(const ReviewedPhotos &photos) const override { return offeredFor(photos.status); }

    QCoro::Task<ListPage<ReviewedPhotos>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedPhotos>> fetchNow(ReviewedPhotos photos) override;
    QCoro::Task<> send(ReviewedPhotos photos, Decision decision, QVariant answer) override;
};
