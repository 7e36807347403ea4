#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/reviews/Targets.h"

namespace standin {

/// How moderators look at comments and decide who sees them.
class CommentReviews {
public:
    CommentReviews(Administrators &administrators, Comments &comments, const Targets &targets,
                   Notifications &notifications);

private:
    struct Decision;
    void decide(const Request &request, const Decision &decision);
    QJsonObject recordFor(const Comments::Comment &comment) const;

    Comments &m_comments;
    const Targets &m_targets;
    Notifications &m_notifications;
};

} // namespace standin
