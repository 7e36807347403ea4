/*
 * Lists the recommendations and turns the decisions about them into requests. The status of a
 * recommendation chooses what offered() names, decisions() describes each of those names, and
 * send() picks the request by the name. New ones are made through recommend(), which belongs to no
 * list and gives postOnce() a way to look up what such a request may have made.
 */
#include "TopicRecommendations.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

static constexpr Endpoint<1> single{"/api/topic/recommend/*"};

const QList<Decision> &TopicRecommendations::decisions() const
{
    static constexpr auto question = "Tessellane.Console/DecisionQuestion";
    // For "enable" and "disable", send() writes the first of the statuses given here, so theirs
    // must not be empty. "edit" and "delete" do not use it there.
    static const QList<Decision> all{
        {.name = "enable",
         .label = "adminEnable",
         .symbol = "visibility",
         .look = DecisionLook::main,
         .statuses = {codeOf(RecommendationStatus::enabled)},
         .done = "adminTopicRecommendEnabled",
         .title = "adminTopicRecommendEnable",
         .hint = "adminTopicRecommendEnableConfirm",
         .dialog = question},
        {.name = "disable",
         .label = "adminDisable",
         .symbol = "visibility_off",
         .statuses = {codeOf(RecommendationStatus::disabled)},
         .done = "adminTopicRecommendDisabled",
         .title = "adminTopicRecommendDisable",
         .hint = "adminTopicRecommendDisableConfirm",
         .dialog = question},
        {.name = "edit",
         .label = "artworkEdit",
         .symbol = "edit",
         .done = "adminModifySuccess",
         .title = "adminTopicRecommendEditTitle",
         .dialog = "Tessellane.Console/RecommendationFormSheet"},
        deleting({.name = "delete",
                  .done = "adminDeleteSuccess",
                  .title = "adminTopicRecommendDelete",
                  .hint = "adminTopicRecommendDeleteConfirm",
                  .dialog = question}),
    };
    return all;
}

QStringList TopicRecommendations::offered(const TopicRecommendation &recommendation) const
{
    // These names have to be the same as those in decisions() and send().
    return {recommendation.status == RecommendationStatus::enabled ? "disable" : "enable", "edit", "delete"};
}

static QCoro::Task<ListPage<TopicRecommendation>> fetchRecommendations(HttpClient &client, int page, int pageSize)
{
    return fetchPage<TopicRecommendation>(client, ApiPath::topicRecommendManageList, page, pageSize);
}

QCoro::Task<ListPage<TopicRecommendation>> TopicRecommendations::fetch(int page, int pageSize)
{
    return fetchRecommendations(shared<HttpClient>(), page, pageSize);
}

QCoro::Task<std::optional<TopicRecommendation>> TopicRecommendations::fetchNow(TopicRecommendation recommendation)
{
    return findInQueue(recommendation);
}

/// The recommendations that such a request may have made.
static QCoro::Task<QJsonArray> find(HttpClient &client, QJsonObject sent)
{
    // Matches are returned as a list because several recommendations can agree in all that is
    // compared.
    QJsonArray found;
    // One page of 50 is read, so the search covers only the first 50 recommendations that the
    // server lists.
    for (const TopicRecommendation &one : (co_await fetchRecommendations(client, 1, 50)).items) {
        // The times are not compared, so two that differ only in them are both found. A value that
        // was not sent reads as 0 or as an empty text: a form without a remark matches a
        // recommendation whose remark is empty.
        const bool isSame = one.topicId == sent["topic_id"].toInteger() && one.sort == sent["sort"].toInteger()
            && codeOf(one.status) == sent["status"].toInt() && one.remark == sent["remark"].toString();
        if (isSame)
            found += writeRecord(one);
    }
    co_return found;
}

QCoro::Task<> TopicRecommendations::recommend(HttpClient &client, qint64 topicId, QJsonObject values)
{
    // Has to be set before the request, since find() compares the topic with what was sent.
    values["topic_id"] = topicId;
    co_await client.postOnce(ApiPath::topicRecommend, values,
                             [&client](const QJsonObject &sent) { return find(client, sent); });
}

QCoro::Task<> TopicRecommendations::send(TopicRecommendation recommendation, Decision decision, QVariant answer)
{
    HttpClient &client = shared<HttpClient>();
    // All three kinds of request go to the path of this one recommendation.
    const RequestPath path = single.of({recommendation.id});
    // An edit sends the map from the form as it is. Enabling and disabling send nothing but the
    // status, which is 1 or 0.
    if (decision.name == "delete")
        co_await client.deleteApi(path);
    else if (decision.name == "edit")
        co_await client.putApi(path, QJsonObject::fromVariantMap(answer.toMap()));
    else
        co_await client.putApi(path, {{"status", decision.statuses.first()}});
}
