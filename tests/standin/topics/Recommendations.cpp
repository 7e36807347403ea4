/*
 * Answers moderators who list, add, change and withdraw recommendations of topics. The records lie
 * in one list, the latest first, and the same topic may have several. Adding and changing both go
 * through takeOver, and whatever alters the list or a record ends in markTopic. That works out the
 * topic's "is_recommended" anew, so the mark follows the records.
 */
#include "Recommendations.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

static constexpr int noSuchRecommendation = 60408;
static constexpr int notRecommended = 60409;

Recommendations::Recommendations(Administrators &administrators, Topics &topics)
    : m_topics(topics)
{
    administrators.answer("GET /api/topic/recommend/manage/list", [this](const Request &request) {
        return withListNamed("rows", pageOf(recommendations, request, [this](QJsonObject recommendation) {
                                 const qint64 id = recommendation["topic_id"].toInteger();
                                 recommendation["topic"] = m_topics.recordFor(m_topics.find(id), nullptr);
                                 return recommendation;
                             }));
    });
    answerChanges(administrators);
}

void Recommendations::answerChanges(Administrators &administrators)
{
    administrators.answer("POST /api/topic/recommend", [this](const Request &request) {
        // The topic is looked up first, so a request for an unknown one is refused before a number
        // is used up or a record added.
        const qint64 topic = m_topics.find(request.json()["topic_id"].toInteger()).id();
        recommendations.prepend({{"id", ++m_latestId}, {"topic_id", topic}});
        takeOver(recommendations.first(), request.json());
        return QJsonObject{{"id", m_latestId}};
    });
    administrators.answer("PUT /api/topic/recommend/*", [this](const Request &request) {
        takeOver(find(request), request.json());
        return QJsonObject();
    });
    administrators.answer("DELETE /api/topic/recommend/*", [this](const Request &request) {
        // A copy, because the reference that find returns points into the list from which the
        // record is about to be removed.
        const QJsonObject gone = find(request);
        recommendations.removeOne(gone);
        markTopic(gone["topic_id"].toInteger());
        return QJsonObject();
    });
    administrators.answer("POST /api/topic/manage/*/cancel-recommend", [this](const Request &request) {
        const qint64 topic = m_topics.find(request.ids.first().toLongLong()).id();
        // Withdraws every record of the topic at once. When none was removed, the request is
        // refused.
        if (!recommendations.removeIf([&](const QJsonObject &one) { return one["topic_id"] == topic; }))
            throw Refusal{notRecommended};
        markTopic(topic);
        return QJsonObject();
    });
}

QJsonObject &Recommendations::find(const Request &request)
{
    return findRecord(recommendations, request.ids.first().toLongLong(), {noSuchRecommendation});
}

/// A time without a zone is taken for one in UTC.
static QJsonValue storedTime(const QJsonValue &sent)
{
    // "2024-03-01 08:00:00" is read as "2024-03-01T08:00:00". What cannot be read as a time, such
    // as a null, is stored as null.
    QDateTime time = QDateTime::fromString(sent.toString().replace(' ', 'T'), Qt::ISODate);
    // Setting the zone keeps the digits of the clock. Without this, toUTC would shift them by the
    // offset of the machine.
    if (time.timeSpec() == Qt::LocalTime)
        time.setTimeSpec(Qt::UTC);
    return time.isValid() ? time.toUTC().toString(Qt::ISODateWithMs) : QJsonValue();
}

void Recommendations::takeOver(QJsonObject &recommendation, const QJsonObject &sent)
{
    QJsonObject fields = partOf(sent, "sort status remark start_at end_at");
    // Only times that were sent are converted, so a change that leaves one out does not clear it.
    for (const QString key : {"start_at", "end_at"}) {
        if (fields.contains(key))
            fields[key] = storedTime(fields[key]);
    }
    change(recommendation, fields);
    markTopic(recommendation["topic_id"].toInteger());
}

void Recommendations::markTopic(qint64 id)
{
    // One record with status 1 is enough. If a topic has two such records and one is deleted, it
    // stays marked; a record without a status does not count.
    m_topics.find(id).fields["is_recommended"] = int(std::ranges::any_of(
        recommendations, [=](const QJsonObject &one) { return one["topic_id"] == id && one["status"] == 1; }));
}

} // namespace standin
