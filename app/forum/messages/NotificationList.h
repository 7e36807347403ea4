#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "forum/messages/Notifications.h"

/// What the user hears of others, the latest first, and what he can do about it.
class NotificationList : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *notifications READ notifications CONSTANT)
    /// Among those that are loaded.
    Q_PROPERTY(bool hasUnread READ hasUnread NOTIFY changed)
    Q_PROPERTY(PageAction *markingAll MEMBER markingAll CONSTANT)
    /// Those on their way out stay in the list until the server agrees.
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const reading = new PageAction(this, PageAction::ByPage);
    PageAction *const markingAll = new PageAction(this);
    PageAction *const removing = new PageAction(this);
    PageAction *const liking = new PageAction(this, PageAction::ByPage);

    void classBegin() override;

    PagedList *notifications() { return &m_notifications; }
    bool hasUnread() const;

    /// Leads to what it is about.
    Q_INVOKABLE void open(const Notification &notification);
    /// Leads to where the user can answer.
    Q_INVOKABLE void answer(const Notification &notification);
    Q_INVOKABLE void like(const Notification &notification);
    Q_INVOKABLE void remove(const Notification &notification);
    Q_INVOKABLE void markAllRead();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<bool> toggleLike(Notification notification);
    [[nodiscard]] QCoro::Task<bool> toggleCommentLike(Notification notification);
    [[nodiscard]] QCoro::Task<bool> toggleWorkLike(qint64 artworkId, bool isLiked);

    PagedListOf<Notification> m_notifications{
        [this](int page, int pageSize) { return shared<Notifications>().fetch(page, pageSize); }};
};
