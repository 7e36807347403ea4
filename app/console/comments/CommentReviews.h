#pragma once

#include "console/comments/ReviewedComment.h"
#include "console/decisions/ReviewQueueOf.h"

/// The comments that moderators look at. Its parts are "reviewing", "manualReview" and "all".
class CommentReviews : public ReviewQueueOf<ReviewedComment> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;

    /// A CommentReviewDetail, asked for anew each time.
    Q_INVOKABLE LoadedValue *detailOf(const QVariant &id);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const ReviewedComment &comment) const override;
    bool keepsDecided() const override { return part() == "all"; }
    ServerRecords *records() override;

    QCoro::Task<ListPage<ReviewedComment>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedComment>> fetchNow(ReviewedComment comment) override;
    QCoro::Task<> send(ReviewedComment comment, Decision decision, QVariant answer) override;
};
