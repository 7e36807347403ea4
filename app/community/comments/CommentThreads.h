#pragma once

#include "community/comments/CommentThread.h"
#include "components/pages/PageObject.h"

/// All that people say about one target: `CommentThreads { target: ({kind: "artwork", id: 42}) }`.
class CommentThreads : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QVariantMap target READ target WRITE setTarget NOTIFY targetChanged)
    /// How many there are, with all answers.
    Q_PROPERTY(qint64 count MEMBER m_count NOTIFY countChanged)
    /// The server sends this comment along, and its answers open at once.
    Q_PROPERTY(qint64 wantedId MEMBER m_wantedId)
    /// Whoever writes next answers this one, if it is among the first that load.
    Q_PROPERTY(qint64 answeredId MEMBER m_answeredId)
    /// How many load at once, from the next refresh on, and how many answers to each.
    Q_PROPERTY(int pageSize READ pageSize WRITE setPageSize)
    Q_PROPERTY(int replyPageSize MEMBER m_replyPageSize)
    /// Those at the top.
    Q_PROPERTY(PagedList *comments READ comments CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const liking = new PageAction(this);
    PageAction *const removing = new PageAction(this, "commentDeleteFailed");

    void classBegin() override;

    QVariantMap target() const { return writeRecord(m_target).toVariantMap(); }
    void setTarget(const QVariantMap &target);
    int pageSize() const { return m_pageSize; }
    void setPageSize(int pageSize);
    PagedList *comments() { return &m_comments; }

    Q_INVOKABLE CommentThread *threadOf(qint64 commentId);
    Q_INVOKABLE void like(const Comment &comment);
    Q_INVOKABLE void remove(qint64 commentId);

signals:
    void targetChanged();
    void countChanged();
    /// The user has said something new, which stands at the top now.
    void ownCommentShown();

private:
    void takePosted(const Comment &comment);
    std::optional<Comment> find(qint64 id) const;
    /// The comment at the top under which another one stands, or 0.
    qint64 topOf(qint64 id) const;
    void changeReplyCount(qint64 commentId, int difference);
    void showWanted();
    void answerWanted();
    /// Others may have written since the number came.
    void countAgain();

    CommentTarget m_target;
    qint64 m_count = 0;
    int m_pageSize = PagedList::usualPageSize;
    int m_replyPageSize = 3;
    qint64 m_wantedId = 0;
    bool m_hasShownWanted = false;
    qint64 m_answeredId = 0;
    std::map<qint64, CommentThread *> m_threads;
    PagedListOf<Comment> m_comments{[this](int page, int pageSize) {
                                        return shared<Comments>().fetchComments(m_target, page, pageSize, m_wantedId);
                                    },
                                    this};
};
