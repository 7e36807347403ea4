#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/topics/Topics.h"

namespace standin {

/// The topics that moderators recommend to everybody, each as often as they like.
class Recommendations {
public:
    Recommendations(Administrators &administrators, Topics &topics);

    /// As the server sends them, but for the topic. The latest first.
    QList<QJsonObject> recommendations;

private:
    void answerChanges(Administrators &administrators);

    QJsonObject &find(const Request &request);
    /// Takes over what a request says, and marks the topic.
    void takeOver(QJsonObject &recommendation, const QJsonObject &sent);
    void markTopic(qint64 id);

    Topics &m_topics;
    qint64 m_latestId = 40;
};

} // namespace standin
