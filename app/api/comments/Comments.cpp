/*
 * Fetches, posts, removes and likes comments on the server, and tells listeners what has changed.
 * The lists of comments all go through fetch, which also keeps the highest id seen. With that id,
 * post can recognise a comment that arrived although its answer was lost. New counts are handed to
 * the work or the topic, and a count that either of them announces is passed on as counted.
 */
#include "Comments.h"

#include "api/address/ApiPath.h"
#include "api/artworks/Artworks.h"
#include "api/client/FetchPage.h"
#include "api/client/LostAnswer.h"
#include "api/session/AuthNotifier.h"
#include "api/topics/Topics.h"

static constexpr Endpoint<1> single{"/api/comment/*"};
static constexpr Endpoint<1> liking{"/api/comment/*/like"};

Comments::Comments(HttpClient &client, Switches &switches, Artworks &artworks, Topics &topics, const AuthNotifier &auth,
                   QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_switches(switches)
    , m_artworks(artworks)
    , m_topics(topics)
    , m_auth(auth)
{
    // Most fields of a work can change without its count, so a change that brings no count is
    // passed over.
    connect(&artworks, &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (const auto count = valueIn<std::optional<qint64>>(values, "commentsCount"))
            emit counted({CommentTargetKind::artwork, id.toLongLong()}, *count);
    });
    connect(&topics, &Topics::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (const auto count = valueIn<std::optional<qint64>>(values, "commentCount"))
            emit counted({CommentTargetKind::topic, id.toLongLong()}, *count);
    });
}

static Query queryFor(const CommentTarget &target, int page, int pageSize)
{
    // The kind travels as its code: topic 42 becomes target_type 2 and target_id 42.
    return {{"target_type", codeOf(target.kind)}, {"target_id", target.id}, {"page", page}, {"pageSize", pageSize}};
}

/// Left out when it is 0.
static QVariant given(qint64 id) { return id > 0 ? QVariant(id) : QVariant(); }

QCoro::Task<ListPage<Comment>> Comments::fetch(CommentTarget target, int page, int pageSize, Query more)
{
    // This object may be gone when the answer arrives, so the members are touched only while self
    // holds.
    const QPointer self(this);
    const QJsonObject answer =
        listIn(co_await m_client.getApi(ApiPath::commentList, queryFor(target, page, pageSize) + more));
    ListPage<Comment> comments = readListPage<Comment>(answer);
    for (const Comment &comment : comments.items) {
        if (self)
            m_latestId = std::max(m_latestId, comment.id);
    }
    // Counts the entries as they were sent. Page 3 of 20 with 7 entries gives a total of 2 * 20 +
    // 7 = 47.
    const qsizetype count = answer["list"].toArray().size();
    if (!comments.total && count < pageSize) // that was the last page
        comments.total = (page - 1) * pageSize + int(count);
    co_return comments;
}

QCoro::Task<ListPage<Comment>> Comments::fetchComments(CommentTarget target, int page, int pageSize, qint64 wantedId)
{
    return fetch(target, page, pageSize, {{"focus_comment_id", given(wantedId)}});
}

QCoro::Task<ListPage<Comment>> Comments::fetchReplies(CommentTarget target, qint64 commentId, int page, int pageSize)
{
    ListPage<Comment> replies = co_await fetch(target, page, pageSize, {{"reply_to_id", commentId}});
    // Without this, threadId() of a reply would give the id of the reply itself.
    for (Comment &reply : replies.items)
        reply.topId = commentId;
    co_return replies;
}

QCoro::Task<QList<UserSummary>> Comments::fetchRelatedPeople(CommentTarget target, QString keyword)
{
    const Query query = queryFor(target, 1, 20) + Query{{"keyword", unlessEmpty(keyword.trimmed())}};
    const QJsonObject answer = co_await m_client.getApi(ApiPath::commentRelatedUsers, query);
    co_return readListPage<UserSummary>(listIn(answer)).items;
}

static QJsonObject bodyOf(const NewComment &comment)
{
    // Content, image, answered comment and mentions are left out when empty or 0.
    QJsonObject body{{"target_type", codeOf(comment.target.kind)}, {"target_id", comment.target.id}};
    if (!comment.content.isEmpty())
        body["content"] = comment.content;
    if (!comment.imageUrl.isEmpty())
        body["image_url"] = comment.imageUrl;
    if (comment.replyToId > 0)
        body["reply_to_id"] = comment.replyToId;
    QJsonArray mentions;
    for (const CommentMention &mention : comment.mentions) {
        if (mention.userUuid.isEmpty()) // nobody would be told
            continue;
        mentions += QJsonObject{{"user_uuid", mention.userUuid},
                                {"display_text", mention.token()},
                                {"start", mention.start.value_or(0)},
                                {"end", mention.end.value_or(0)}};
    }
    if (!mentions.isEmpty())
        body["mentions"] = mentions;
    return body;
}

QCoro::Task<std::optional<Comment>> Comments::find(CommentTarget target, qint64 topId, qint64 wantedId,
                                                   std::function<bool(const Comment &)> isMeant)
{
    // In a thread this reaches 50 * 60 = 3000 answers, and at the top only the first 60 comments.
    constexpr int pageSize = 60;
    // The latest answers stand at the end.
    const int mostPages = topId > 0 ? 50 : 1;
    const Query place{{"reply_to_id", given(topId)}, {"focus_comment_id", given(wantedId)}};
    const QPointer self(this);
    for (int page = 1; self && page <= mostPages; ++page) {
        const ListPage<Comment> part = co_await fetch(target, page, pageSize, place);
        const auto found = std::ranges::find_if(part.items, isMeant);
        if (found != part.items.end())
            co_return *found;
        // With a total of 130, page 3 reaches 180 and ends the search. A short page ends it too,
        // as fetch works out the total from it.
        if (part.total && page * pageSize >= *part.total)
            break;
    }
    co_return std::nullopt;
}

QCoro::Task<std::optional<Comment>> Comments::findUnanswered(NewComment sent)
{
    const QString author = m_auth.state().user ? m_auth.state().user->userUuid : QString();
    // This is no coroutine, so sent and author are gone when it returns while find may still wait;
    // the lambda therefore keeps copies. The id tells apart equal texts: with 40 as the latest id
    // before sending, 38 is an older comment and 41 can be the lost one.
    return find(sent.target, sent.topId, 0, [=, before = m_unanswered[placeOf(sent)].latestId](const Comment &comment) {
        return comment.id > before && comment.userUuid == author && comment.content == sent.content
            && comment.imageUrl.value_or("") == sent.imageUrl;
    });
}

QCoro::Task<Comment> Comments::post(NewComment comment, qint64 count)
{
    const QPointer self(this);
    std::optional<Comment> posted;
    // An earlier comment to the same place got no answer. If it is found and equals the new one,
    // it counts as posted and nothing is sent. If the search throws, the entry stays, and the next
    // try searches again.
    if (const auto unanswered = m_unanswered.find(placeOf(comment)); unanswered != m_unanswered.end()) {
        const NewComment earlier = unanswered->second.comment;
        // Must be taken before the search, because fetch raises m_latestId to whatever it finds.
        const qint64 latestId = m_latestId;
        posted = co_await findUnanswered(earlier);
        if (self && posted && earlier != comment) {
            // With 50 as the highest id before the search, a found 51 was in no list yet, so it is
            // removed and the corrected comment is sent in its place. A found 50 stays.
            if (posted->id > latestId) // else the writer has seen it, and this is another one
                co_await m_client.remove(single.of({posted->id}));
            posted.reset();
        }
    }
    if (self && !posted) {
        // Noted before sending, so that the entry is there when the answer gets lost.
        m_unanswered[placeOf(comment)] = {comment, m_latestId};
        try {
            posted = readRecord<Comment>(co_await m_client.postApi(ApiPath::comment, bodyOf(comment)));
        } catch (const ApiException &error) {
            // A clear refusal means that nothing was posted, so there is nothing to look for next
            // time.
            if (self && !isAnswerLost(error))
                m_unanswered.erase(placeOf(comment));
            throw;
        }
    }
    if (self) {
        m_unanswered.erase(placeOf(comment));
        m_latestId = std::max(m_latestId, posted->id);
        // The thread is known from what was sent, not from the answer.
        posted->topId = comment.topId;
        tellCount(comment.target, count + 1);
        emit this->posted(comment.target, *posted);
    }
    // Empty only if this object went away before anything was sent or while the earlier comment
    // was being removed.
    co_return posted.value_or(Comment());
}

QCoro::Task<> Comments::remove(CommentTarget target, qint64 id, qint64 count)
{
    const QPointer self(this);
    co_await m_client.remove(single.of({id}));
    if (!self)
        co_return;
    emit removed(id);
    // The count that was passed in may be out of date, so it stops at 0.
    tellCount(target, std::max<qint64>(0, count - 1));
}

void Comments::tellCount(const CommentTarget &target, qint64 count)
{
    if (target.kind == CommentTargetKind::artwork)
        m_artworks.tellCommentCount(target.id, count);
    else
        m_topics.tellCommentCount(target.id, count);
}

QCoro::Task<std::optional<Switches::State>> Comments::askFor(CommentTarget target, Comment comment)
{
    const auto isMeant = [id = comment.id](const Comment &other) { return other.id == id; };
    const auto present = co_await find(target, comment.topId, comment.id, isMeant);
    // A comment that isn't found gives an empty state, not an empty optional.
    co_return present ? Switches::State{present->isLiked, present->likeCount} : Switches::State();
}

QCoro::Task<bool> Comments::toggleLike(CommentTarget target, Comment comment, std::optional<qint64> likeCount)
{
    return m_switches.turn(
        {.path = liking.of({comment.id}), .answerKey = "liked", .ask = [=, this] { return askFor(target, comment); }},
        {comment.isLiked, likeCount}, tellMark(comment.id, "is_liked", "like_count"));
}
