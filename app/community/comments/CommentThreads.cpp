/*
 * Holds the comments at the top of one target and makes a thread of answers for each when it is
 * asked for. What is posted, removed or counted anywhere arrives as a signal of the shared
 * Comments, and classBegin() ties these signals to the list, the threads and the count. Each
 * change of the list also runs showWanted() and countAgain().
 */
#include "CommentThreads.h"

#include "api/session/AuthNotifier.h"
#include "community/comments/CommentDrafts.h"
#include "core/tasks/RunAlone.h"

void CommentThreads::classBegin()
{
    PageObject::classBegin();
    Comments &comments = shared<Comments>();
    // First, while it still stands in its thread.
    connect(&comments, &Comments::removed, this,
            [this](const QVariant &id) { changeReplyCount(topOf(id.toLongLong()), -1); });
    m_comments.keepUpWith(comments);
    connect(&comments, &Comments::removed, this, [this] {
        if (m_comments.rowCount() < m_pageSize) // nobody scrolls a few of them, which would bring the next ones
            m_comments.loadMore(false);
    });
    connect(&comments, &Comments::posted, this, [this](const CommentTarget &target, const Comment &comment) {
        if (target == m_target)
            takePosted(comment);
    });
    connect(&comments, &Comments::counted, this, [this](const CommentTarget &target, qint64 count) {
        if (target != m_target)
            return;
        m_count = count;
        emit countChanged();
    });
    // Others see other likes.
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, &m_comments, &PagedList::startOver);
    connect(&m_comments, &PagedList::changed, this, &CommentThreads::showWanted);
    connect(&m_comments, &PagedList::changed, this, &CommentThreads::countAgain);
}

void CommentThreads::setTarget(const QVariantMap &target)
{
    const auto wanted = readRecord<CommentTarget>(QJsonObject::fromVariantMap(target));
    // The exchange hands back the old target, so setting the same one again neither tells a change
    // nor loads anew.
    if (std::exchange(m_target, wanted) == wanted)
        return;
    emit targetChanged();
    m_comments.startOver();
}

void CommentThreads::setPageSize(int pageSize)
{
    m_pageSize = pageSize;
    m_comments.setPageSize(pageSize);
}

CommentThread *CommentThreads::threadOf(qint64 commentId)
{
    // A reference into the map: a missing id gets a null entry first, and the assignment below
    // fills that entry.
    CommentThread *&thread = m_threads[commentId];
    if (!thread)
        thread = new CommentThread(shared<Comments>(), m_target, commentId, m_replyPageSize, this);
    return thread;
}

std::optional<Comment> CommentThreads::find(qint64 id) const
{
    if (const Comment *comment = m_comments.find(id))
        return *comment;
    const auto thread = m_threads.find(topOf(id));
    return thread == m_threads.end() ? std::nullopt : thread->second->find(id);
}

qint64 CommentThreads::topOf(qint64 id) const
{
    // Only threads that were made are searched. 0 also comes back for a comment at the top, which
    // stands in no thread.
    for (const auto &[commentId, thread] : m_threads) {
        if (thread->find(id))
            return commentId;
    }
    return 0;
}

void CommentThreads::changeReplyCount(qint64 commentId, int difference)
{
    m_comments.updateItems([&](const Comment &comment) { return comment.id == commentId; },
                           [&](Comment &comment) { comment.replyCount += difference; });
}

void CommentThreads::takePosted(const Comment &comment)
{
    if (comment.topId == 0) {
        // The list loads again for a new comment at the top, while an answer below only raises a
        // number and joins its thread.
        runAlone(m_comments.load());
        emit ownCommentShown();
        return;
    }
    changeReplyCount(comment.topId, 1);
    threadOf(comment.topId)->add(comment);
}

void CommentThreads::showWanted()
{
    // The order counts: the flag is set only once the list has items, so an empty or loading list
    // does not use up the one chance.
    if (m_comments.content() != PagedList::Items || std::exchange(m_hasShownWanted, true))
        return;
    const auto wanted = find(m_wantedId);
    CommentThread *thread = wanted && wanted->replyCount > 0 ? threadOf(wanted->id) : nullptr;
    // Without a thread to open there is nothing to wait for, nor when the answered comment is here
    // already. Otherwise it may be among the answers that load next.
    if (!thread || find(m_answeredId))
        answerWanted();
    if (!thread)
        return;
    // Connected before open(), so that no change is missed which opening brings about.
    connect(thread->replies(), &PagedList::changed, this, [=, this] {
        if (thread->replies()->content() == PagedList::Items)
            answerWanted();
    });
    thread->open();
}

void CommentThreads::answerWanted()
{
    // Once: by the next answers that load, the reader may have chosen somebody else.
    if (const auto answered = find(std::exchange(m_answeredId, 0)))
        shared<CommentDrafts>().of(target())->answer(*answered);
}

void CommentThreads::countAgain()
{
    // Each comment counts for itself and its answers: three with 0, 2 and 5 answers make 10. As
    // more may not have loaded yet, this is a lower bound and can only raise the count, which is
    // set when Comments::counted comes back.
    qint64 seen = 0;
    for (int row = 0; row < m_comments.rowCount(); ++row)
        seen += 1 + m_comments.item(row).replyCount;
    if (seen > m_count)
        shared<Comments>().tellCount(m_target, seen);
}

void CommentThreads::like(const Comment &comment)
{
    liking->runFor(comment.id,
                   [=, this] { return shared<Comments>().toggleLike(m_target, comment, comment.likeCount); });
}

void CommentThreads::remove(qint64 commentId)
{
    removing->runFor(commentId, [=, this] { return shared<Comments>().remove(m_target, commentId, m_count); });
}
