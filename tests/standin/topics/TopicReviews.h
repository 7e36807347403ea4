#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/topics/Topics.h"

namespace standin {

/// How moderators look at topics, decide on them and sort the works in them.
class TopicReviews {
public:
    TopicReviews(Administrators &administrators, Topics &topics, Artworks &artworks, Notifications &notifications);

private:
    void answerLists(Administrators &administrators);
    void answerDecisions(Administrators &administrators);
    void answerWorks(Administrators &administrators);

    void decide(Topics::Topic &topic, const Request &request, const QString &action, int status,
                Notifications::Type type);
    /// The work that a request names, if it lies in the topic.
    Artworks::Work &findWork(const Request &request);

    Topics &m_topics;
    Artworks &m_artworks;
    Notifications &m_notifications;
};

} // namespace standin
