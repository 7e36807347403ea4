#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/suggestions/SuggestionReviewDetail.h"

/// The suggestions that moderators decide on and answer. Its parts are names of the SuggestionStatus, or "all".
class SuggestionReviews : public ReviewQueueOf<ReviewedSuggestion> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;
    void classBegin() override;

    [[nodiscard]] static QCoro::Task<SuggestionReviewDetail> fetchDetail(HttpClient &client, qint64 id);
    /// A SuggestionReviewDetail, asked for anew each time.
    Q_INVOKABLE LoadedValue *detailOf(const QVariant &id);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const ReviewedSuggestion &suggestion) const override;
    bool keepsDecided() const override { return part() == "all"; }
    bool keepsAfter(const Decision &decision) const override;
    ServerRecords *records() override;

    QCoro::Task<ListPage<ReviewedSuggestion>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedSuggestion>> fetchNow(ReviewedSuggestion suggestion) override;
    QCoro::Task<> send(ReviewedSuggestion suggestion, Decision decision, QVariant answer) override;
};
