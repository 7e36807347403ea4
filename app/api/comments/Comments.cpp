#include "Comments.h"

#include "api/artworks/Artworks.h"
#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "api/session/AuthNotifier.h"
#include "api/topics/Topics.h"

static constexpr Endpoint list{"/api/comment/list", Authentication::optional};
static constexpr Endpoint relatedPeople{"/api/comment/related-users"};
static constexpr Endpoint posting{"/api/comment"};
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
    connect(&artworks, &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (const QJsonValue count = values["comments_count"]; count.isDouble())
            emit counted({CommentTargetKind::artwork, id.toLongLong()}, count.toInteger());
    });
    connect(&topics, &Topics::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (const QJsonValue count = values["commentCount"]; count.isDouble())
            emit counted({CommentTargetKind::topic, id.toLongLong()}, count.toInteger());
    });
}

/// The server calls the list by several names.
static QJsonObject listIn(const QJsonObject &answer)
{
    for (const char *key : {"list", "records", "items", "comments", "rows"}) {
        if (const QJsonValue list = answer[QLatin1String(key)]; list.isArray())
            return {{"list", list}, {"total", answer["total"]}};
    }
    return {{"list", answer.size() == 1 ? answer.begin()->toArray() : QJsonArray()}};
}

static Query queryFor(const CommentTarget &target, int page, int pageSize)
{
    return {{"target_type", codeOf(target.kind)}, {"target_id", target.id}, {"page", page}, {"pageSize", pageSize}};
}

/// Left out when it is 0.
static QVariant given(qint64 id) { return id > 0 ? QVariant(id) : QVariant(); }

QCoro::Task<ListPage<Comment>> Comments::fetch(CommentTarget target, int page, int pageSize, Query more)
{
    const QJsonObject answer = listIn(co_await m_client.getApi(list, queryFor(target, page, pageSize) + more));
    ListPage<Comment> comments = readListPage<Comment>(answer);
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
    return fetch(target, page, pageSize, {{"reply_to_id", commentId}});
}

QCoro::Task<QList<UserSummary>> Comments::fetchRelatedPeople(CommentTarget target, QString keyword)
{
    const QString wanted = keyword.trimmed();
    const Query query = queryFor(target, 1, 20) + Query{{"keyword", wanted.isEmpty() ? QVariant() : QVariant(wanted)}};
    const QJsonObject answer = co_await m_client.getApi(relatedPeople, query);
    co_return readListPage<UserSummary>(listIn(answer)).items;
}

static QJsonObject bodyOf(const NewComment &comment)
{
    QJsonObject body{{"target_type", codeOf(comment.target.kind)}, {"target_id", comment.target.id}};
    if (!comment.content.isEmpty())
        body["content"] = comment.content;
    if (!comment.imageUrl.isEmpty())
        body["image_url"] = comment.imageUrl;
    if (comment.replyToId > 0)
        body["reply_to_id"] = comment.replyToId;
    QJsonArray mentions;
    for (const CommentMention &mention : comment.mentions) {
        mentions += QJsonObject{{"user_uuid", mention.userUuid},
                                {"display_text", mention.token()},
                                {"start", mention.start.value_or(0)},
                                {"end", mention.end.value_or(0)}};
    }
    if (!mentions.isEmpty())
        body["mentions"] = mentions;
    return body;
}

QCoro::Task<std::optional<Comment>> Comments::findUnanswered()
{
    constexpr int differenceOfClocks = 600; // in seconds
    const NewComment sent = *m_unanswered;
    const QDateTime earliest = m_sentAt.addSecs(-differenceOfClocks);
    const QString author = m_auth.state().user ? m_auth.state().user->userUuid : QString();
    const auto latest = co_await fetch(sent.target, 1, 60, {{"reply_to_id", given(sent.replyToId)}});
    const auto found = std::ranges::find_if(latest.items, [&](const Comment &comment) {
        return comment.userUuid == author && comment.content == sent.content
            && comment.imageUrl.value_or("") == sent.imageUrl && comment.createdAt.value_or(earliest) >= earliest;
    });
    co_return found == latest.items.end() ? std::nullopt : std::optional(*found);
}

QCoro::Task<Comment> Comments::post(NewComment comment, qint64 count)
{
    const QPointer self(this);
    std::optional<Comment> posted;
    if (m_unanswered == comment)
        posted = co_await findUnanswered();
    if (self && !posted) {
        m_unanswered = comment;
        m_sentAt = QDateTime::currentDateTime();
        try {
            posted = readRecord<Comment>(co_await m_client.postApi(posting, bodyOf(comment)));
        } catch (const ApiException &error) {
            if (self && !isAnswerLost(error))
                m_unanswered.reset();
            throw;
        }
    }
    if (self) {
        m_unanswered.reset();
        tellCount(comment.target, count + 1);
        emit this->posted(comment.target, *posted, comment.replyToId);
    }
    co_return posted.value_or(Comment());
}

QCoro::Task<> Comments::remove(CommentTarget target, qint64 id, qint64 count)
{
    const QPointer self(this);
    co_await m_client.deleteApi(single.of({id}));
    if (!self)
        co_return;
    emit removed(id);
    tellCount(target, std::max<qint64>(0, count - 1));
}

void Comments::tellCount(const CommentTarget &target, qint64 count)
{
    if (target.kind == CommentTargetKind::artwork)
        m_artworks.tellCommentCount(target.id, count);
    else
        m_topics.tellCommentCount(target.id, count);
}

QCoro::Task<bool> Comments::toggleLike(qint64 id, bool isLiked, std::optional<qint64> likeCount)
{
    return m_switches.turn({liking.of({id}), {}, "liked"}, isLiked, [=, this](bool isNow) {
        QJsonObject values{{"is_liked", isNow}};
        if (likeCount)
            values["like_count"] = std::max<qint64>(0, *likeCount - isLiked) + isNow;
        tellChange(id, values);
    });
}
