#pragma once

#include "api/comments/Comments.h"
#include "components/lists/PagedList.h"

/// The answers to a comment, as far as somebody has looked at them.
class CommentThread : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("CommentThreads makes one when it is wanted")

    /// A few at a time.
    Q_PROPERTY(PagedList *replies READ replies CONSTANT)
    /// Those that the user has written now, until they come with the others.
    Q_PROPERTY(QVariantList own READ own NOTIFY changed)
    Q_PROPERTY(bool isOpen MEMBER m_isOpen NOTIFY changed)

public:
    CommentThread(Comments &comments, const CommentTarget &target, qint64 commentId, int pageSize, QObject *parent);

    PagedList *replies() { return &m_replies; }
    QVariantList own() const;

    /// The first ones load when nobody has looked yet.
    Q_INVOKABLE void open();
    Q_INVOKABLE void close();
    Q_INVOKABLE void load() { m_replies.loadAtFirstLook(); }

    void add(const Comment &own);
    std::optional<Comment> find(qint64 id) const;

signals:
    void changed();

private:
    PagedListOf<Comment> m_replies;
    QList<Comment> m_own;
    bool m_isOpen = false;
};
