#include "NotificationList.h"

#include "api/artworks/Artworks.h"
#include "api/comments/Comments.h"
#include "api/session/AuthNotifier.h"
#include "community/people/PeopleActions.h"
#include "components/navigation/Router.h"
#include "core/tasks/Attempt.h"

static bool isAboutHomework(NotificationType type)
{
    return type >= NotificationType::homeworkSubmitted && type <= NotificationType::homeworkReviewRejected;
}

void NotificationList::classBegin()
{
    PageObject::classBegin();
    Notifications &all = shared<Notifications>();
    m_notifications.keepUpWith(all);
    m_notifications.keepUpWith(shared<Comments>(), &Notification::commentId,
                               [](Notification &notification, const QJsonObject &values) {
                                   takeFitting(findValue(values, "isLiked"), notification.isCommentLiked);
                                   if (values.contains("like_count"))
                                       takeFitting(values["like_count"], notification.commentLikeCount);
                               });
    m_notifications.keepUpWith(shared<Artworks>(), &Notification::targetId,
                               [](Notification &notification, const QJsonObject &values) {
                                   if (notification.targetType == NotificationTarget::artwork)
                                       takeFitting(findValue(values, "isLiked"), notification.isLiked);
                               });
    connect(&all, &Notifications::allRead, this,
            [this] { m_notifications.mapItems([](Notification &notification) { notification.isRead = true; }); });
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, &m_notifications, &PagedList::startOver);
    connect(&m_notifications, &PagedList::changed, this, &NotificationList::changed);
    m_notifications.alsoRefresh([this] { return attempt(shared<Notifications>().countUnread()); });
    runAlone(attempt(all.countUnread()));
}

bool NotificationList::hasUnread() const
{
    for (int row = 0; row < m_notifications.rowCount(); ++row) {
        if (!m_notifications.item(row).isRead)
            return true;
    }
    return false;
}

void NotificationList::open(const Notification &notification)
{
    if (!notification.isRead)
        reading->runFor(notification.id, [&] { return shared<Notifications>().markRead(notification.id); });

    using enum NotificationTarget;
    if (notification.targetType == credits)
        shared<Router>().push("profileCredits");
    else if (notification.targetId != 0 && notification.targetType != none)
        answer(notification);
    else if (notification.type == NotificationType::userFollowed && notification.sender)
        shared<PeopleActions>().visit(*notification.sender);
    else if (notification.type == NotificationType::titleUnlocked)
        shared<Router>().push("profileTitle");
}

void NotificationList::answer(const Notification &notification)
{
    const qint64 id = notification.targetId;
    if (id == 0)
        return;
    Router &router = shared<Router>();
    QVariantMap values;
    const auto add = [&](const char *key, qint64 wanted) {
        if (wanted != 0)
            values[key] = wanted;
    };
    add("highlightCommentId", notification.commentId);
    add("rootCommentId", notification.rootCommentId);
    if (notification.targetType == NotificationTarget::topic) {
        values["topicId"] = id;
        router.push("topicDetail", values);
    } else if (notification.targetType == NotificationTarget::suggestion) {
        router.push("suggestionDetail", {{"id", id}});
    } else if (notification.targetType == NotificationTarget::artwork) {
        values["artworkId"] = id;
        if (isAboutHomework(notification.type))
            values["tab"] = "homework";
        add("highlightHomeworkId", notification.homeworkId);
        router.push("artworkDetail", values);
    }
}

void NotificationList::like(const Notification &notification)
{
    liking->runFor(notification.id, [=, this] { return toggleLike(notification); });
}

QCoro::Task<bool> NotificationList::toggleLike(Notification notification)
{
    const QPointer self(this);
    bool isLiked = false;
    try {
        if (notification.isAboutComment())
            isLiked = co_await toggleCommentLike(notification);
        else
            isLiked = co_await toggleWorkLike(notification.targetId, bool(notification.isLiked));
    } catch (const Failure &) {
        if (self)
            tell("notifActionFailed", {}, {{"duration", 1000}});
        throw;
    }
    if (self)
        tell(isLiked ? "notifLiked" : "notifUnliked");
    co_return isLiked;
}

QCoro::Task<bool> NotificationList::toggleCommentLike(Notification notification)
{
    const bool isTopic = notification.targetType == NotificationTarget::topic;
    const CommentTarget target{isTopic ? CommentTargetKind::topic : CommentTargetKind::artwork, notification.targetId};
    Comment comment;
    comment.id = notification.commentId;
    comment.isLiked = notification.isCommentLiked;
    comment.topId = notification.rootCommentId;
    return shared<Comments>().toggleLike(target, comment, notification.commentLikeCount);
}

QCoro::Task<bool> NotificationList::toggleWorkLike(qint64 artworkId, bool isLiked)
{
    Artworks &artworks = shared<Artworks>();
    // How many others like it stands in no notification.
    const Artwork artwork = co_await artworks.fetchArtwork(artworkId);
    if (bool(artwork.isLiked) != isLiked)
        co_return !isLiked;
    co_return co_await artworks.toggleLike(artwork);
}

void NotificationList::remove(const Notification &notification)
{
    removing->runFor(notification.id,
                     [&] { return shared<Notifications>().remove(notification.id, notification.isRead); });
}

void NotificationList::markAllRead()
{
    markingAll->run([this] { return shared<Notifications>().markAllRead(); });
}
