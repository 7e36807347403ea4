#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/topics/ReviewedTopic.h"

/// The topics that moderators look at. Its parts are "review", "passed", "takenDown" and "all".
class TopicReviews : public ReviewQueueOf<ReviewedTopic> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;

    /// A TopicReviewDetail, asked for anew each time.
    Q_INVOKABLE LoadedValue *detailOf(const QVariant &id);

    /// Those that the community has, or had. The keyword may also be the number of one.
    [[nodiscard]] static QCoro::Task<ListPage<ReviewedTopic>>
    fetchManaged(HttpClient &client, std::optional<TopicStatus> status, QString keyword, int page, int pageSize);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const ReviewedTopic &topic) const override;
    bool keepsDecided() const override { return part() == "all"; }
    bool keepsAfter(const Decision &decision) const override;
    ServerRecords *records() override;

    QCoro::Task<ListPage<ReviewedTopic>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedTopic>> fetchNow(ReviewedTopic topic) override;
    QCoro::Task<> send(ReviewedTopic topic, Decision decision, QVariant answer) override;
};
