/*
 * Declares the queue in which recommendations are enabled, disabled, edited and deleted, along
 * with a static way to add one from elsewhere.
 */
#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/topics/TopicRecommendation.h"

/// The topics that are recommended to everybody, and when.
class TopicRecommendations : public ReviewQueueOf<TopicRecommendation> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;

    /// The values are those of a RecommendationForm.
    [[nodiscard]] static QCoro::Task<> recommend(HttpClient &client, qint64 topicId, QJsonObject values);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const TopicRecommendation &recommendation) const override;
    bool keepsDecided() const override { return true; }
    // The list is fetched without regard to the status, so a disabled or edited recommendation
    // still belongs in it. Only a deleted one has to go.
    bool keepsAfter(const Decision &decision) const override { return decision.name != "delete"; }

    QCoro::Task<ListPage<TopicRecommendation>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<TopicRecommendation>> fetchNow(TopicRecommendation recommendation) override;
    QCoro::Task<> send(TopicRecommendation recommendation, Decision decision, QVariant answer) override;
};
