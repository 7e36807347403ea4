/*
 * Keeps the topics in a list, the latest first, and answers readers who list, open, like and
 * follow them as well as authors who propose new ones. A proposed topic starts under review and
 * stays out of the lists until its status becomes normal. Works are not stored in a topic: each
 * work names its topic in the "topic_id" of its summary, and worksOf gathers them on request.
 * Likes and followers are sets of uuids, from which recordFor counts for every answer.
 */
#include "Topics.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

Topics::Topics(PathServer &server, Accounts &accounts, People &people, Artworks &artworks, Comments &comments,
               Notifications &notifications)
    : m_accounts(accounts)
    , m_people(people)
    , m_artworks(artworks)
    , m_comments(comments)
    , m_notifications(notifications)
{
    // Comments can ask here who created a topic. An unknown topic gives an empty string and not a
    // refusal, so find is not used. The function holds this, so the object has to stay in place as
    // long as comments may call it.
    comments.creatorOfTopic = [this](qint64 id) {
        const auto topic = std::ranges::find(topics, id, &Topic::id);
        return topic == topics.end() ? QString() : topic->creator;
    };
    answerReaders(server);
    answerAuthors(server);
}

Topics::Topic &Topics::find(qint64 id)
{
    // The result refers to an element of the list. It must not be kept across a call of add, which
    // prepends and may move the elements.
    const auto found = std::ranges::find(topics, id, &Topic::id);
    if (found == topics.end())
        throw Refusal{60400, "no such topic", 404};
    return *found;
}

QJsonArray Topics::worksOf(const Topic &topic, const Account *viewer) const
{
    QJsonArray works;
    for (const Artworks::Work &work : std::as_const(m_artworks.works)) {
        // Works that the viewer may not see are left out, so two viewers can get different lists
        // for the same topic.
        if (work.summary["topic_id"] == topic.id() && m_artworks.isVisible(work, viewer))
            works += QJsonObject{{"id", work.id()},
                                 {"title", work.summary["title"]},
                                 {"cover_url", work.summary["preview_url"]},
                                 {"author", m_people.summaryOf(*m_accounts.withUuid(work.owner))}};
    }
    return works;
}

QJsonObject Topics::recordFor(const Topic &topic, const Account *viewer) const
{
    const QString uuid = viewer ? viewer->uuid() : QString();
    // A copy, so the counts and the viewer's own marks do not get into the stored fields, which
    // are the same for everybody.
    QJsonObject record = topic.fields;
    record["creator_uuid"] = topic.creator;
    record["creator"] = m_people.summaryOf(*m_accounts.withUuid(topic.creator));
    record["like_count"] = topic.likes.size();
    record["follow_count"] = topic.followers.size();
    record["comment_count"] = m_comments.count({Comments::ofTopic, topic.id()});
    record["is_liked"] = int(topic.likes.contains(uuid));
    record["is_followed"] = int(topic.followers.contains(uuid));
    return record;
}

void Topics::answerReaders(PathServer &server)
{
    // Topics that are not normal are skipped before isMeant is asked, so followers do not find a
    // topic that was taken down in their list either. The lambda is copied into both handlers.
    const auto list = [this](const Request &request, const Account *viewer, auto isMeant) {
        QJsonArray found;
        for (const Topic &topic : std::as_const(topics)) {
            if (topic.fields["status"] != normal || !isMeant(topic) || !request.looksFor(topic.fields["title"]))
                continue;
            QJsonObject record = recordFor(topic, viewer);
            record["artworks"] = worksOf(topic, viewer);
            found += record;
        }
        return pageOf(found, request);
    };
    server.answer("GET /api/topic/list", [=, this](const Request &request) {
        return list(request, m_accounts.ofOptional(request), [](const Topic &) { return true; });
    });
    server.answer("GET /api/topic/follow/list", [=, this](const Request &request) {
        const Account &account = m_accounts.of(request);
        return list(request, &account, [&](const Topic &topic) { return topic.followers.contains(account.uuid()); });
    });
    server.answer("GET /api/topic/*", [this](const Request &request) {
        return QJsonObject{{"topic", recordFor(find(request), m_accounts.ofOptional(request))}};
    });
    server.answer("GET /api/topic/*/artworks", [this](const Request &request) {
        return pageOf(worksOf(find(request), m_accounts.ofOptional(request)), request);
    });
    // The pointer to a member chooses the set, likes or followers, that the request changes, so
    // both reactions share this code. What toggle returns decides whether the creator is told.
    const auto react = [this](const Request &request, QSet<QString> Topic::*people, Notifications::Type type) {
        const Account &account = m_accounts.of(request);
        Topic &topic = find(request);
        if (toggle(topic.*people, account.uuid()))
            m_notifications.tell(topic.creator, type,
                                 {{"target_type", Notifications::topic}, {"target_id", topic.id()}}, &account);
        return QJsonObject();
    };
    server.answer("POST /api/topic/*/like",
                  [=](const Request &request) { return react(request, &Topic::likes, Notifications::topicLiked); });
    server.answer("POST /api/topic/*/follow", [=](const Request &request) {
        return react(request, &Topic::followers, Notifications::topicFollowed);
    });
}

void Topics::answerAuthors(PathServer &server)
{
    server.answer("POST /api/topic", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        account.checkPolicy("publish_topic", 60415);
        if (request.text("title").isEmpty())
            throw Refusal{60413};
        const auto slugOf = [](const Topic &topic) { return topic.fields["slug"]; };
        // Both checks come before add, so a refused request leaves no topic behind and uses up no
        // number.
        if (std::ranges::find(topics, request.json()["slug"], slugOf) != topics.end())
            throw Refusal{60402};
        // The topic is added with an empty title and intro, which change then replaces by what was
        // sent. The number has to exist by then, as it is the answer.
        Topic &topic = add(account, {}, {}, reviewing);
        change(topic.fields, request.json());
        return QJsonObject{{"id", topic.id()}};
    });
    server.answer("POST /api/topic/ai/draft", [this](const Request &request) {
        m_accounts.of(request);
        // The draft is made from the request alone. The idea "小猫" gives the title "小猫" and the
        // intro "一起拼：小猫"; a title is cut after 20 UTF-16 units.
        const QString idea = request.text("input");
        return QJsonObject{{"title", idea.left(20)},
                           {"intro", "一起拼：" + idea},
                           {"description", request.text("feedback") + request.text("currentInputContext")}};
    });
}

Topics::Topic &Topics::add(const Account &creator, const QString &title, const QString &intro, int status)
{
    // The number is raised before it is used, so the first topic gets 301.
    topics.prepend({creator.uuid(),
                    {{"id", ++m_latestId},
                     {"title", title},
                     {"intro", intro},
                     {"status", status},
                     {"created_at", QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs)}}});
    return topics.first();
}

void Topics::fill(const Topic &topic, const QList<qint64> &artworks)
{
    // A work has room for one topic, so one that lay in another topic moves to this one. Numbers
    // that no work has are passed over.
    for (Artworks::Work &work : m_artworks.works) {
        if (artworks.contains(work.id()))
            work.summary["topic_id"] = topic.id();
    }
}

void Topics::addSamples(const Account &creator)
{
    static const QList<std::pair<QString, QString>> samples{
        {"深夜拼豆交流会", "睡不着的时候，聊聊你正在拼的图。"},
        {"第一次拼豆", "晒出你的第一件作品，歪一点也没关系。大家都是这样开始的。"},
        {"春天的花园", "郁金香、蘑菇和小黄鸭，把春天拼在豆板上。"},
        {"一起拼小动物", "猫猫、鸭鸭、兔兔……拼一只你最喜欢的小动物，让它们排排坐。"},
    };
    // The copy is for reading the numbers while fill writes to the works themselves.
    const QList<Artworks::Work> works = m_artworks.works;
    for (qsizetype number = 0; number < samples.size(); ++number) {
        // As add prepends, the last sample ends up first in the list.
        const Topic &topic = add(creator, samples[number].first, samples[number].second);
        QList<qint64> own;
        // The first sample stays empty and the other three share the works in turn, in steps of 3.
        // With seven works, sample 1 takes places 1 and 4, sample 2 takes 2 and 5, and sample 3
        // takes 3 and 6. Place 0 goes to none.
        for (qsizetype place = number; number > 0 && place < works.size(); place += samples.size() - 1)
            own += works[place].id();
        fill(topic, own);
    }
}

} // namespace standin
