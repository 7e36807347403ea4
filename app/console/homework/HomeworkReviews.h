/*
 * Declares the homework queue, which fills in what ReviewQueueOf leaves open, while the steps of a
 * decision stay in the base classes.
 */
#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/homework/ReviewedHomework.h"
#include "console/photos/PhotoQueue.h"

/// The homework that moderators look at. Its parts are the codes of the HomeworkStatus.
class HomeworkReviews : public ReviewQueueOf<ReviewedHomework, PhotoQueue> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;

protected:
    const QList<Decision> &decisions() const override;
    // Goes by the code as it came, so a status unknown to the program gets here unchanged.
    QStringList offered(const ReviewedHomework &homework) const override { return offeredFor(homework.statusCode); }
    ServerRecords *records() override;

    // findInQueue() calls this too, with its own page numbers and size.
    QCoro::Task<ListPage<ReviewedHomework>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedHomework>> fetchNow(ReviewedHomework homework) override;
    QCoro::Task<> send(ReviewedHomework homework, Decision decision, QVariant answer) override;
};
