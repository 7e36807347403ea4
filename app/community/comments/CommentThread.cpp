/*
 * Joins two sources of answers to one comment: m_replies, which comes in pages from the server,
 * and m_own, which add() fills with what the user has just written. Changes in either go out
 * through the one changed() signal. An answer stays in m_own even after the server's list has
 * brought it, and own() leaves it out while it stands there, so that it does not show twice.
 */
#include "CommentThread.h"

CommentThread::CommentThread(Comments &comments, const CommentTarget &target, qint64 commentId, int pageSize,
                             QObject *parent)
    : QObject(parent)
    , m_replies([=, &comments](int page, int size) { return comments.fetchReplies(target, commentId, page, size); },
                this, pageSize)
{
    m_replies.keepUpWith(comments);
    connect(&m_replies, &PagedList::changed, this, &CommentThread::changed);
    connect(&comments, &Comments::removed, this, [this](const QVariant &id) {
        m_own.removeIf([&](const Comment &comment) { return comment.id == id; });
        emit changed();
    });
}

QVariantList CommentThread::own() const
{
    QVariantList own;
    for (const Comment &comment : m_own) {
        if (!m_replies.find(comment.id))
            own += QVariant::fromValue(comment);
    }
    return own;
}

void CommentThread::open()
{
    m_isOpen = true;
    load();
    emit changed();
}

void CommentThread::close()
{
    m_isOpen = false;
    emit changed();
}

void CommentThread::add(const Comment &own)
{
    m_own += own;
    open();
}

std::optional<Comment> CommentThread::find(qint64 id) const
{
    // The loaded list goes first, since nothing here updates the copy in m_own.
    if (const Comment *reply = m_replies.find(id))
        return *reply;
    const auto own = std::ranges::find(m_own, id, &Comment::id);
    return own == m_own.end() ? std::nullopt : std::optional(*own);
}
