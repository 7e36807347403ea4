#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/homework/ReviewedHomework.h"

/// The homework that moderators look at. Its parts are the codes of the HomeworkStatus.
class HomeworkReviews : public ReviewQueueOf<ReviewedHomework> {
    Q_OBJECT
    QML_ELEMENT

    /// Only what the automatic review takes for something else.
    Q_PROPERTY(bool suspectOnly MEMBER m_isSuspectOnly NOTIFY narrowed)

public:
    using ReviewQueueOf::ReviewQueueOf;

protected:
    const QList<Decision> &decisions() const override;
    bool showsEveryDecision() const override { return true; }
    bool keepsDecided() const override { return false; }
    QStringList offered(const ReviewedHomework &homework) const override;
    ServerRecords *records() override;

    QCoro::Task<ListPage<ReviewedHomework>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedHomework>> fetchNow(ReviewedHomework homework) override;
    QCoro::Task<> send(ReviewedHomework homework, Decision decision, QVariant answer) override;

private:
    bool m_isSuspectOnly = false;
};
