/*
 * Keeps the comments on works and topics in one list in memory and answers the requests that list,
 * write, delete and like them. The POST path and add() both append with the next id and then call
 * tellOf(), which sends the notifications. Threads are not stored: a comment holds only the id
 * that it answers, and topOf() walks up those ids whenever a thread has to be known. Counts are
 * taken from the list when they are asked for, so deleting needs no bookkeeping. The constructor
 * also hooks into works and notifications, to add the count and the comment itself to their
 * records.
 */
#include "Comments.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

static constexpr int noSuchComment = 60500;

// Status 3, for example, is shown to its author and hidden from others, while status 4 is hidden
// from both. The viewer is null when nobody has signed in, so that has to be tested before his
// uuid is read.
static bool isVisible(const Comments::Comment &comment, const Account *viewer)
{
    return comment.status() == Comments::normal
        || (comment.status() != Comments::takenDown && viewer && viewer->uuid() == comment.author);
}

Comments::Comments(PathServer &server, Accounts &accounts, People &people, Artworks &artworks,
                   Notifications &notifications)
    : m_accounts(accounts)
    , m_people(people)
    , m_artworks(artworks)
    , m_notifications(notifications)
{
    artworks.countings += [this](qint64 id, QJsonObject &summary) {
        summary["comments_count"] = count({ofArtwork, id});
    };
    // The comment may have been deleted since the notification was sent; the record then goes out
    // without "comment". A record with no "comment_id" looks for id 0, which is never given out
    // here, as ids start at 701.
    notifications.details += [this](const Account &receiver, QJsonObject &record) {
        const auto comment = std::ranges::find(comments, record["comment_id"].toInteger(), &Comment::id);
        if (comment != comments.end())
            record["comment"] = recordFor(*comment, &receiver);
    };
    server.answer("GET /api/comment/list", [this](const Request &request) { return list(request); });
    server.answer("GET /api/comment/related-users", [this](const Request &request) { return relatedPeople(request); });
    server.answer("GET /api/profile/comments", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        QList<qint64> artworks; // the one that he has written about last comes first
        for (const Comment &comment : std::as_const(comments)) {
            if (comment.author != account.uuid() || comment.target.first != ofArtwork)
                continue;
            // The comments come oldest first, so moving a work to the front each time leaves the
            // latest one there, and each work once. Comments on works 5, 8 and 5 again give 5, 8.
            artworks.removeOne(comment.target.second);
            artworks.prepend(comment.target.second);
        }
        QJsonArray list;
        for (const Artworks::Work *work : m_artworks.choose(artworks, &account))
            list += m_artworks.summaryFor(*work, &account);
        return pageOf(list, request);
    });
    answerAuthors(server);
}

void Comments::answerAuthors(PathServer &server)
{
    server.answer("POST /api/comment", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        account.checkPolicy("publish_comment", 60512);
        const QJsonObject fields = partOf(request.json(), "content image_url mentions");
        if (fields.isEmpty())
            throw Refusal{400};
        // A missing id becomes 0, which means a comment that answers nothing. Otherwise find() is
        // called only because it refuses an unknown id, and that has to happen before anything is
        // appended.
        const qint64 replyToId = request.json()["reply_to_id"].toInteger();
        if (replyToId > 0)
            find(QString::number(replyToId));
        comments += {.id = ++m_latestId,
                     .target = {request.json()["target_type"].toInt(), request.json()["target_id"].toInteger()},
                     .author = account.uuid(),
                     .fields = fields,
                     .replyToId = replyToId};
        tellOf(comments.last());
        return recordFor(comments.last(), &account);
    });
    server.answer("DELETE /api/comment/*", [this](const Request &request) {
        const Comment &comment = find(request.ids.first());
        if (comment.author != m_accounts.of(request).uuid())
            throw Refusal{60501};
        // The id is copied because the reference points into the list that removeIf() changes
        // below. What goes is collected first, since topOf() needs the whole chain to be in place.
        // If 702 answers 701 and 703 answers 702, deleting 701 removes all three.
        const qint64 id = comment.id;
        QSet<qint64> gone;
        for (const Comment &other : std::as_const(comments)) {
            if (other.id == id || topOf(other).id == id)
                gone += other.id;
        }
        comments.removeIf([&](const Comment &other) { return gone.contains(other.id); });
        return QJsonObject();
    });
    server.answer("POST /api/comment/*/like", [this](const Request &request) {
        const QString account = m_accounts.of(request).uuid();
        Comment &comment = find(request.ids.first());
        const bool isLiked = toggle(comment.likes, account);
        // Taking a like back sends nothing.
        if (isLiked)
            tell(comment.author, Notifications::commentLiked, comment, account);
        return QJsonObject{{"liked", isLiked}};
    });
}

void Comments::tell(const QString &receiver, Notifications::Type type, const Comment &comment,
                    const QString &sender) const
{
    QJsonObject fields{{"target_type", comment.target.first},
                       {"target_id", comment.target.second},
                       {"comment_id", comment.id},
                       {"content", comment.fields["content"]}};
    // Only replies carry a root. If 703 answers 702 and 702 answers 701, the root of 703 is 701.
    if (comment.replyToId > 0)
        fields["root_comment_id"] = topOf(comment).id;
    m_notifications.tell(receiver, type, fields, m_accounts.withUuid(sender));
}

// An unknown kind or a missing work gives an empty string, which both callers have to handle. The
// creatorOfTopic function must be set before a topic gets here, because calling an empty
// std::function throws.
QString Comments::ownerOf(const std::pair<int, qint64> &target) const
{
    if (target.first == ofTopic)
        return creatorOfTopic(target.second);
    const auto work = std::ranges::find(m_artworks.works, target.second, &Artworks::Work::id);
    return target.first == ofArtwork && work != m_artworks.works.end() ? work->owner : QString();
}

void Comments::tellOf(const Comment &comment) const
{
    // For a comment that answers nothing this searches for 0 and finds none, so the owner is told
    // instead. The owner is not told about a reply unless the answered comment is his own or he is
    // mentioned.
    const auto answered = std::ranges::find(comments, comment.replyToId, &Comment::id);
    const QString owner = ownerOf(comment.target);
    if (answered != comments.end())
        tell(answered->author, Notifications::commentReplied, comment, comment.author);
    else if (!owner.isEmpty())
        tell(owner, comment.target.first == ofTopic ? Notifications::topicCommented : Notifications::artworkCommented,
             comment, comment.author);
    for (const QJsonValue mention : comment.fields["mentions"].toArray())
        tell(mention["user_uuid"].toString(), Notifications::commentMentioned, comment, comment.author);
}

// Unlike the POST path, this checks neither the policy of the author nor whether the work and the
// answered comment exist. The reference points into the list, so it must not be kept beyond the
// next change of that list.
Comments::Comment &Comments::add(const Account &author, qint64 artwork, const QString &content, qint64 replyToId)
{
    comments += {.id = ++m_latestId,
                 .target = {ofArtwork, artwork},
                 .author = author.uuid(),
                 .fields = {{"content", content}},
                 .replyToId = replyToId};
    tellOf(comments.last());
    return comments.last();
}

Comments::Comment &Comments::find(const QString &id)
{
    // Text that is no number becomes 0 and ends in the same refusal as an unknown id.
    const auto found = std::ranges::find(comments, id.toLongLong(), &Comment::id);
    if (found == comments.end())
        throw Refusal{noSuchComment, "no such comment", 404};
    return *found;
}

// The result refers to an element of the list or, when there is nothing above it, to the argument
// itself, so it lives no longer than those. When a link of the chain has been deleted, the last
// comment that could be reached counts as the top.
const Comments::Comment &Comments::topOf(const Comment &comment) const
{
    const Comment *top = &comment;
    while (top->replyToId > 0) {
        const auto answered = std::ranges::find(comments, top->replyToId, &Comment::id);
        if (answered == comments.end()) // somebody has deleted it
            break;
        top = &*answered;
    }
    return *top;
}

// Replies count too. Comments that only their author can see are left out even for him, so he may
// find more in the list than this number says.
qsizetype Comments::count(const std::pair<int, qint64> &target) const
{
    return std::ranges::count_if(
        comments, [&](const Comment &comment) { return comment.target == target && comment.status() == normal; });
}

QJsonObject Comments::recordFor(const Comment &comment, const Account *viewer) const
{
    QJsonObject record = comment.fields;
    record["id"] = comment.id;
    record["target_type"] = comment.target.first;
    record["target_id"] = comment.target.second;
    record["user_uuid"] = comment.author;
    record["author"] = m_people.summaryOf(*m_accounts.withUuid(comment.author));
    record["created_at"] = comment.time.toString(Qt::ISODateWithMs);
    record["like_count"] = comment.likes.size();
    record["is_liked"] = viewer && comment.likes.contains(viewer->uuid());
    // Counts replies at any depth that this viewer may see, but only for the top of a thread: with
    // the chain 701, 702, 703, the first gets 2 and the second gets 0.
    record["reply_count"] = std::ranges::count_if(comments, [&](const Comment &other) {
        return other.id != comment.id && topOf(other).id == comment.id && isVisible(other, viewer);
    });
    // Set only when the answered comment is a reply itself. In that chain 703 names the author of
    // 702, but 702 names nobody.
    const auto answered = std::ranges::find(comments, comment.replyToId, &Comment::id);
    if (answered != comments.end() && answered->replyToId > 0)
        record["reply_to_user"] = m_people.listed(*m_accounts.withUuid(answered->author), viewer);
    return record;
}

QJsonObject Comments::list(const Request &request) const
{
    const Account *viewer = m_accounts.ofOptional(request);
    const std::pair target(request.number("target_type", 0), qint64(request.number("target_id", 0)));
    const int parent = request.number("reply_to_id", 0);
    const int wanted = request.number("focus_comment_id", 0);
    QList<const Comment *> found;
    for (const Comment &comment : comments) {
        const bool isTop = comment.replyToId == 0;
        // Without a parent only the tops of threads pass. With one, which has to be the id of a
        // top, all replies of its thread pass in one flat list, however deep they are.
        if (comment.target != target || (parent ? isTop || topOf(comment).id != parent : !isTop)
            || !isVisible(comment, viewer))
            continue;
        if (parent)
            found.append(&comment);
        else
            found.prepend(&comment); // the latest first
    }
    // Moves the wanted comment to the front before the pages are cut, so that it is on the first
    // one; the others keep their order. With 705, 704, 701 and a focus on 701, the result is 701,
    // 705, 704. Without a focus no id matches 0 and nothing moves.
    std::stable_partition(found.begin(), found.end(), [&](const Comment *comment) { return comment->id == wanted; });
    return pageOf(found, request, [&](const Comment *comment) { return recordFor(*comment, viewer); });
}

QJsonObject Comments::relatedPeople(const Request &request) const
{
    const Account &viewer = m_accounts.of(request);
    const std::pair target(request.number("target_type", 0), qint64(request.number("target_id", 0)));
    QStringList uuids{ownerOf(target)};
    for (const Comment &comment : comments) {
        if (comment.target == target && comment.status() == normal)
            uuids += comment.author;
    }
    // Keeps the first of equal ones, so the owner stays in front, followed by the authors in the
    // order of their first comments. After this one removeOne() is enough for each. The empty uuid
    // of a missing owner has to go because the loop below dereferences the account that it looks
    // up.
    uuids.removeDuplicates();
    uuids.removeOne(viewer.uuid());
    uuids.removeOne(QString());
    QJsonArray people;
    for (const QString &uuid : std::as_const(uuids)) {
        const QJsonObject person = m_people.listed(*m_accounts.withUuid(uuid), &viewer);
        if (request.looksFor(person["nickname"]))
            people += person;
    }
    return pageOf(people, request);
}

} // namespace standin
