/*
 * Lets moderators list topics, decide on them, and move works between topics or take them out. A
 * decision first passes findWith, which demands the status that it starts from, and then goes to
 * decide, which changes the topic through its review and tells the creator. Requests about works
 * pass findWork instead, which demands that the work lies in the named topic. Refusals are thrown
 * before anything is changed.
 */
#include "TopicReviews.h"

#include "standin/server/Pages.h"

namespace standin {

static constexpr int wrongStage = 60405;
static constexpr int wrongStatus = 60406;
static constexpr int remarkRequired = 60407;
static constexpr int noSuchWork = 60410;
static constexpr int notInTopic = 60411;
static constexpr int noSuchTarget = 60412;

TopicReviews::TopicReviews(Administrators &administrators, Topics &topics, Artworks &artworks,
                           Notifications &notifications)
    : m_topics(topics)
    , m_artworks(artworks)
    , m_notifications(notifications)
{
    answerLists(administrators);
    answerDecisions(administrators);
    answerWorks(administrators);
}

void TopicReviews::answerLists(Administrators &administrators)
{
    // The test for a topic is handed in, so both lists share the paging and the form of the
    // records. The lambda holds nothing but this, so the handlers can keep copies of it after the
    // method has returned.
    const auto list = [this](const Request &request, const auto &isMeant) {
        QJsonArray found;
        for (const Topics::Topic &topic : std::as_const(m_topics.topics)) {
            if (isMeant(topic))
                found += m_topics.recordFor(topic, nullptr);
        }
        return withListNamed("topics", pageOf(found, request));
    };
    administrators.answer("GET /api/topic/review/list", [=](const Request &request) {
        return list(request, [](const Topics::Topic &topic) { return topic.fields["status"] == Topics::reviewing; });
    });
    administrators.answer("GET /api/topic/manage/list", [=](const Request &request) {
        return list(request, [&](const Topics::Topic &topic) {
            return request.wants("status", topic.fields["status"])
                && request.looksFor(topic.fields["title"], "topicId", topic.id());
        });
    });
    administrators.answer("GET /api/topic/review/*", [this](const Request &request) {
        const Topics::Topic &topic = m_topics.find(request.ids.first().toLongLong());
        // The logs are kept in the topic's review and not among its fields, so recordFor does not
        // bring them.
        return QJsonObject{{"topic", m_topics.recordFor(topic, nullptr)}, {"reviewLogs", topic.review.logs}};
    });
}

void TopicReviews::decide(Topics::Topic &topic, const Request &request, const QString &action, int status,
                          Notifications::Type type)
{
    constexpr int completed = 4;
    const QString remark = remarkOf(request);
    // The review gets the topic's fields to work on, along with the new status and the stage that
    // stands for a completed review. The same remark then goes to the creator as the content of
    // the notification.
    topic.review.decide(topic.fields, action, status, completed, remark);
    m_notifications.tell(topic.creator, type,
                         {{"target_type", Notifications::topic}, {"target_id", topic.id()}, {"content", remark}});
}

void TopicReviews::answerDecisions(Administrators &administrators)
{
    // Finds the topic that a request names and refuses it unless it has the status from which the
    // decision may start. The reference leads into the list of topics, so decide changes the
    // stored topic.
    const auto findWith = [this](const Request &request, int status) -> Topics::Topic & {
        constexpr int aiReview = 3;
        Topics::Topic &topic = m_topics.find(request.ids.first().toLongLong());
        if (topic.fields["status"] != status)
            throw Refusal{wrongStatus};
        // The stage matters only for topics under review. Taking down and republishing ignore it,
        // whatever stage the fields still hold.
        if (status == Topics::reviewing && topic.fields["review_stage"] == aiReview)
            throw Refusal{wrongStage};
        return topic;
    };
    administrators.answer("POST /api/topic/review/*/pass", [=, this](const Request &request) {
        decide(findWith(request, Topics::reviewing), request, "admin_approve", Topics::normal,
               Notifications::topicReviewPassed);
        return QJsonObject();
    });
    administrators.answer("POST /api/topic/review/*/reject", [=, this](const Request &request) {
        Topics::Topic &topic = findWith(request, Topics::reviewing);
        // The topic is checked before the remark, so a topic in the wrong status is refused with
        // 60406 even if the remark is missing too. The other decisions accept an empty remark.
        if (remarkOf(request).isEmpty())
            throw Refusal{remarkRequired};
        decide(topic, request, "admin_reject", Topics::takenDown, Notifications::topicReviewRejected);
        return QJsonObject();
    });
    administrators.answer("POST /api/topic/manage/*/takedown", [=, this](const Request &request) {
        decide(findWith(request, Topics::normal), request, "admin_takedown", Topics::takenDown,
               Notifications::systemNotice);
        return QJsonObject();
    });
    administrators.answer("POST /api/topic/manage/*/republish", [=, this](const Request &request) {
        // Undoes a takedown: it starts from takenDown and ends at normal. The creator gets the
        // same type of notification as for a passed review.
        decide(findWith(request, Topics::takenDown), request, "admin_republish", Topics::normal,
               Notifications::topicReviewPassed);
        return QJsonObject();
    });
}

Artworks::Work &TopicReviews::findWork(const Request &request)
{
    // The path has two numbers, the topic first and the work last:
    // "/api/topic/manage/301/artwork/9" means work 9 in topic 301.
    const Topics::Topic &topic = m_topics.find(request.ids.first().toLongLong());
    const auto work = std::ranges::find(m_artworks.works, request.ids.last().toLongLong(), &Artworks::Work::id);
    if (work == m_artworks.works.end())
        throw Refusal{noSuchWork};
    // A work that belongs to no topic has no "topic_id", which equals no number, so it is refused
    // here as well.
    if (work->summary["topic_id"] != topic.id())
        throw Refusal{notInTopic};
    return *work;
}

void TopicReviews::answerWorks(Administrators &administrators)
{
    administrators.answer("PUT /api/topic/manage/*/artwork/*/move", [this](const Request &request) {
        Artworks::Work &work = findWork(request);
        const qint64 target = request.json()["target_topic_id"].toInteger();
        // Looked up here and not with Topics::find, which would refuse with 60400 as if the topic
        // in the path were missing. A request without a target looks for topic 0.
        if (std::ranges::find(m_topics.topics, target, &Topics::Topic::id) == m_topics.topics.end())
            throw Refusal{noSuchTarget};
        work.summary["topic_id"] = target;
        return QJsonObject();
    });
    administrators.answer("DELETE /api/topic/manage/*/artwork/*", [this](const Request &request) {
        // Takes away the link to the topic. The work itself stays in the list of works.
        findWork(request).summary.remove("topic_id");
        return QJsonObject();
    });
}

} // namespace standin
