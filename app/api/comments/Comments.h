#pragma once

#include "api/changes/ServerRecords.h"
#include "api/changes/Switches.h"
#include "api/comments/Comment.h"
#include "api/comments/NewComment.h"
#include "core/record/ListPage.h"
#include "core/sharing/SharedObjects.h"

#include <functional>

class Artworks;
class AuthNotifier;
class Topics;

/// What people say about works and topics. An answer belongs to the comment at the top, also when it answers another
/// answer.
class Comments : public ServerRecords {
    Q_OBJECT

public:
    Comments(HttpClient &client, Switches &switches, Artworks &artworks, Topics &topics, const AuthNotifier &auth,
             QObject *parent = nullptr);

    /// Those at the top. A wanted one comes along wherever it stands.
    [[nodiscard]] QCoro::Task<ListPage<Comment>> fetchComments(CommentTarget target, int page, int pageSize,
                                                               qint64 wantedId = 0);
    [[nodiscard]] QCoro::Task<ListPage<Comment>> fetchReplies(CommentTarget target, qint64 commentId, int page,
                                                              int pageSize);
    /// Who can be mentioned there.
    [[nodiscard]] QCoro::Task<QList<UserSummary>> fetchRelatedPeople(CommentTarget target, QString keyword);

    /// These also need how many comments there are now. Whoever sends again after a lost answer, corrected or not,
    /// posts one comment.
    [[nodiscard]] QCoro::Task<Comment> post(NewComment comment, qint64 count);
    [[nodiscard]] QCoro::Task<> remove(CommentTarget target, qint64 id, qint64 count);
    /// Takes the comment as it is shown, and how many like it if that is known. Answers with the next state.
    [[nodiscard]] QCoro::Task<bool> toggleLike(CommentTarget target, Comment comment, std::optional<qint64> likeCount);
    /// For whoever sees that there are more than was told.
    void tellCount(const CommentTarget &target, qint64 count);

signals:
    void posted(const CommentTarget &target, const Comment &comment);
    /// So many comments there are now.
    void counted(const CommentTarget &target, qint64 count);

private:
    [[nodiscard]] QCoro::Task<std::optional<Switches::State>> askFor(CommentTarget target, Comment comment);
    [[nodiscard]] QCoro::Task<ListPage<Comment>> fetch(CommentTarget target, int page, int pageSize, Query more);
    /// One comment alone cannot be asked for. This looks among the latest at the top, or in a whole thread.
    [[nodiscard]] QCoro::Task<std::optional<Comment>> find(CommentTarget target, qint64 topId, qint64 wantedId,
                                                           std::function<bool(const Comment &)> isMeant);
    [[nodiscard]] QCoro::Task<std::optional<Comment>> findUnanswered(NewComment sent);

    HttpClient &m_client;
    Switches &m_switches;
    Artworks &m_artworks;
    Topics &m_topics;
    const AuthNotifier &m_auth;
    struct Unanswered {
        NewComment comment;
        /// Of the comments that were there before.
        qint64 latestId;
    };
    /// The target, and the comment there that is answered. What is said elsewhere corrects nothing.
    using Place = std::pair<CommentTarget, qint64>;
    static Place placeOf(const NewComment &comment) { return {comment.target, comment.replyToId}; }
    /// What may have arrived at each place.
    std::map<Place, Unanswered> m_unanswered;
    /// The highest id that the server has told. Ids don't depend on the clock of this computer.
    qint64 m_latestId = 0;
};
