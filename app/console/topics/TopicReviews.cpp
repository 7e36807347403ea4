/*
 * Lists topics by part for moderators and sends what they decide. The part chooses between the
 * managed topics, where the server searches, and the review queue, where the search runs here. The
 * status of a topic then decides which decisions are offered and which address send() uses, so
 * offered(), decisions() and send() have to agree on names and statuses. fetchManaged() needs no
 * list, so others can use it as well.
 */
#include "TopicReviews.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/topics/Topics.h"
#include "console/list/FetchMatching.h"
#include "console/list/SearchedNumber.h"
#include "console/topics/TopicRecommendations.h"
#include "console/topics/TopicReviewDetail.h"

static constexpr Endpoint<1> single{"/api/topic/review/*"};
static constexpr Endpoint<2> reviewing{"/api/topic/review/*/*"};
static constexpr Endpoint<2> managing{"/api/topic/manage/*/*"};

const QList<Decision> &TopicReviews::decisions() const
{
    static const int normal = codeOf(TopicStatus::normal);
    static const int disabled = codeOf(TopicStatus::disabled);
    // Apart from "recommend", the names end up in the request paths, so changing one changes the
    // address that is asked.
    static const QList<Decision> all{
        approving({.name = "pass",
                   .statuses = {normal},
                   .done = "adminTopicPassed",
                   .title = "adminReviewApproved",
                   .hint = "adminHintPassRemark"}),
        rejecting({.name = "reject",
                   .statuses = {disabled},
                   .done = "adminTopicRejected",
                   .title = "adminReviewRejected",
                   .hint = "adminHintRejectReason"}),
        {.name = "recommend",
         .label = "adminRecommend",
         .symbol = "star_outline",
         .look = DecisionLook::main,
         .statuses = {1},
         .field = "isRecommended",
         .isAmbiguous = true, // with other times
         .done = "adminTopicRecommendSuccess",
         .title = "adminTopicRecommendDialogTitle",
         .dialog = "Tessellane.Console/RecommendationFormSheet"},
        {.name = "cancel-recommend",
         .label = "adminRecommendCancel",
         .symbol = "star",
         .statuses = {0},
         .field = "isRecommended",
         .done = "adminTopicRecommendCancelled",
         .title = "adminRecommendCancel",
         .hint = "adminTopicRecommendCancelConfirm",
         .dialog = "Tessellane.Console/DecisionQuestion"},
        takingDown({.name = "takedown",
                    .statuses = {disabled},
                    .done = "adminTopicTakenDown",
                    .title = "adminTopicTakeDownTitle",
                    .hint = "adminHintTakeDownReason"}),
        {.name = "republish",
         .label = "adminRelist",
         .symbol = "publish",
         .look = DecisionLook::main,
         .statuses = {normal},
         .done = "adminTopicPassed",
         .title = "adminRelist",
         .hint = "adminHintRelistRemark"},
    };
    return all;
}

QStringList TopicReviews::offered(const ReviewedTopic &topic) const
{
    // A status that is none of these three gets no decisions at all.
    switch (topic.status) {
    case TopicStatus::reviewing:
        return {"pass", "reject"};
    case TopicStatus::normal:
        return {topic.isRecommended ? "cancel-recommend" : "recommend", "takedown"};
    case TopicStatus::disabled:
        return {"republish"};
    }
    return {};
}

bool TopicReviews::keepsAfter(const Decision &decision) const
{
    // Recommending a topic or cancelling that does not change its status, so it still belongs in a
    // part such as "passed". A takedown does change it, and the topic leaves every part but "all".
    return keepsDecided() || decision.field == "isRecommended";
}

ServerRecords *TopicReviews::records() { return &shared<Topics>(); }

QCoro::Task<ListPage<ReviewedTopic>> TopicReviews::fetchManaged(HttpClient &client, std::optional<TopicStatus> status,
                                                                QString keyword, int page, int pageSize)
{
    // When the keyword holds a number above 0, such as 42, it goes out both as topicId and as the
    // keyword. An invalid QVariant stands for a condition that is not set.
    const QVariant number = numberIn(keyword);
    return fetchPage<ReviewedTopic>(client, ApiPath::topicManageList, page, pageSize,
                                    {{"topicId", number.toLongLong() > 0 ? number : QVariant()},
                                     {"keyword", unlessEmpty(keyword)},
                                     {"status", status ? QVariant(codeOf(*status)) : QVariant()}});
}

QCoro::Task<ListPage<ReviewedTopic>> TopicReviews::fetch(int page, int pageSize)
{
    HttpClient &client = shared<HttpClient>();
    // Any part that is not named here, "review" among them, gets the review queue.
    if (part() == "passed")
        return fetchManaged(client, TopicStatus::normal, keyword(), page, pageSize);
    if (part() == "takenDown")
        return fetchManaged(client, TopicStatus::disabled, keyword(), page, pageSize);
    if (part() == "all")
        return fetchManaged(client, {}, keyword(), page, pageSize);
    if (keyword().isEmpty())
        return fetchPage<ReviewedTopic>(client, ApiPath::topicReviewList, page, pageSize);
    // The request for the review queue carries no keyword, so its pages are searched here. The
    // page that was asked for plays no role in this case.
    return fetchMatching<ReviewedTopic>(
        [&client, pageSize](int number) {
            return fetchPage<ReviewedTopic>(client, ApiPath::topicReviewList, number, pageSize);
        },
        [keyword = keyword()](const ReviewedTopic &topic) {
            // The line breaks keep a match from running across two texts: the title "Red" and the
            // slug "fox" are not found by "redfox".
            return numberIn(keyword) == topic.id
                || QStringList{topic.title, topic.slug, topic.intro}.join('\n').contains(keyword, Qt::CaseInsensitive);
        });
}

static QCoro::Task<TopicReviewDetail> fetchDetail(HttpClient &client, qint64 id)
{
    co_return readRecord<TopicReviewDetail>(foundIn(co_await client.getApi(single.of({id}))));
}

LoadedValue *TopicReviews::detailOf(const QVariant &id) { return loadDetail(fetchDetail, id); }

QCoro::Task<std::optional<ReviewedTopic>> TopicReviews::fetchNow(ReviewedTopic topic)
{
    // Reads the topic by its id, so it does not matter which part or page it is on by now.
    co_return (co_await fetchDetail(shared<HttpClient>(), topic.id)).topic;
}

QCoro::Task<> TopicReviews::send(ReviewedTopic topic, Decision decision, QVariant answer)
{
    HttpClient &client = shared<HttpClient>();
    // A recommendation is a record of its own, made from the form's values, and so does not use
    // the paths below.
    if (decision.name == "recommend") {
        co_await TopicRecommendations::recommend(client, topic.id, QJsonObject::fromVariantMap(answer.toMap()));
    } else if (topic.status == TopicStatus::reviewing) {
        // While a topic is in review, its decision goes to the review path, such as
        // /api/topic/review/7/pass. Later ones go to the manage path, such as
        // /api/topic/manage/7/takedown. The status is that of the topic handed over here.
        const QJsonObject body = remarkBody(answer);
        // Without anything in the body, null is passed instead of an empty object.
        co_await client.request("POST", reviewing.of({topic.id, decision.name}).path,
                                body.isEmpty() ? QJsonValue() : body);
    } else {
        // "cancel-recommend" has isRecommended as its field and goes without a remark. A decision
        // about the status sends the remark even when it is empty, unlike the review above.
        const bool hasRemark = decision.field == "status";
        co_await client.request("POST", managing.of({topic.id, decision.name}).path,
                                hasRemark ? QJsonObject{{"remark", answer.toString()}} : QJsonValue());
    }
}
