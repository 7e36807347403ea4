/*
 * Lists, reads, creates and drafts topics, and switches likes and follows. Reading a topic lays
 * changes told during the request over the answer and then tells its marks and counts; toggles and
 * new comment counts end with such a read. Creating remembers a proposal whose answer was lost,
 * together with its slug, because only the same slug sent again shows whether the first try has
 * arrived. Members are touched after a wait only while the object still exists.
 */
#include "Topics.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/client/LostAnswer.h"
#include "api/session/AuthNotifier.h"
#include "core/tasks/Attempt.h"

#include <QRegularExpression>

static constexpr Endpoint<1> single{"/api/topic/*", Authentication::optional};
static constexpr Endpoint<1> artworks{"/api/topic/*/artworks", Authentication::optional};
static constexpr Endpoint<1> liking{"/api/topic/*/like"};
static constexpr Endpoint<1> following{"/api/topic/*/follow"};

/// What a user can do with a topic and take back.
struct Topics::Reaction {
    Endpoint<1> path;
    QString markName;
    QString countName;
    // A pointer to a member, so that toggle can read this mark both from the topic shown and from
    // the one just fetched.
    Mark Topic::*mark;
    qint64 Topic::*count;
    QString reasonKey;
};

Topics::Topics(HttpClient &client, Switches &switches, const AuthNotifier &auth, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_switches(switches)
    , m_auth(auth)
{
}

QCoro::Task<ListPage<Topic>> Topics::fetchRecommended(QString keyword, int page, int pageSize)
{
    return fetchPage<Topic>(m_client, ApiPath::topicList, page, pageSize,
                            {{"keyword", unlessEmpty(keyword.trimmed())}});
}

QCoro::Task<ListPage<Topic>> Topics::fetchFollowed(QString keyword, int page, int pageSize)
{
    return fetchPage<Topic>(m_client, ApiPath::topicFollowList, page, pageSize,
                            {{"keyword", unlessEmpty(keyword.trimmed())}});
}

static Topic readTopic(const QJsonObject &answer)
{
    // The topic may come wrapped in "topic" or be the answer itself.
    return readRecord<Topic>(answer["topic"].isObject() ? answer["topic"].toObject() : answer);
}

QCoro::Task<Topic> Topics::fetchTopic(qint64 id)
{
    const QPointer self(this);
    // Taken before the request, because what is told while it is under way may be newer than the
    // answer.
    const qsizetype then = timesTold();
    Topic topic = readTopic(co_await m_client.getApi(single.of({id})));
    if (self) {
        updateRecord(topic, toldSince(then, id));
        // Told only after the update above, so that an outdated answer does not undo a newer mark
        // or count.
        tellChange(id,
                   {{"liked", FieldForm<Mark>::write(topic.liked)},
                    {"followed", FieldForm<Mark>::write(topic.followed)},
                    {"likeCount", topic.likeCount},
                    {"followCount", topic.followCount},
                    {"commentCount", topic.commentCount}});
    }
    co_return topic;
}

QCoro::Task<ListPage<TopicArtwork>> Topics::fetchArtworks(qint64 id, int page, int pageSize)
{
    const QPointer self(this);
    ListPage<TopicArtwork> works = co_await fetchPage<TopicArtwork>(m_client, artworks.of({id}), page, pageSize);
    // Only the first page falls back to the topic; an empty later page is just the end of the
    // list.
    if (self && page == 1 && works.items.isEmpty()) { // the topic itself may know some
        works.items = (co_await fetchTopic(id)).artworks;
        works.total = int(works.items.size());
    }
    co_return works;
}

// Turns each run of other characters into one hyphen and strips the ends: "Hello, World!" becomes
// "hello-world-" and then "hello-world". A title without a Latin letter or digit gets a slug from
// the time. The slug is cut to 32 characters, so long titles that begin alike can share one.
QString topicSlug(const QString &title)
{
    static const QRegularExpression others("[^a-z0-9]+");
    static const QRegularExpression ends("^-|-$");
    const QString slug = title.trimmed().toLower().replace(others, "-").remove(ends);
    return slug.isEmpty() ? "topic-" + QString::number(QDateTime::currentMSecsSinceEpoch()) : slug.left(32);
}

/// Whether its slug leaves out a part of a title, as that of "2024 春节" does.
static bool hasOtherLetters(const QString &title)
{
    return std::ranges::any_of(title, [](QChar letter) { return letter.unicode() > 127 && letter.isLetter(); });
}

// Posts a proposal and keeps m_unanswered up to date: an answer clears it, a lost answer stores
// the proposal, and any other error leaves it as it was. The error goes on to the caller in both
// cases.
QCoro::Task<QJsonObject> Topics::propose(Proposal proposal)
{
    const QPointer self(this);
    QJsonObject body = proposal.fields;
    body["slug"] = proposal.slug;
    try {
        const QJsonObject answer = co_await m_client.postApi(ApiPath::topic, body);
        if (self)
            m_unanswered.reset();
        co_return answer;
    } catch (const ApiException &error) {
        if (self && isAnswerLost(error))
            m_unanswered = proposal;
        throw;
    }
}

// Looks for somebody else's topic whose title gives this slug. It searches by the first part,
// "spring" for "spring-fair", and works out the slug of each hit again. Only the first 60 hits are
// seen, so false means that none was found among them, not that the slug is free.
QCoro::Task<bool> Topics::isTaken(QString slug)
{
    const QVariant writer = m_auth.uuid();
    const ListPage<Topic> alike = co_await fetchRecommended(slug.section('-', 0, 0), 1, 60);
    const auto isMeant = [&](const Topic &topic) {
        return topicSlug(topic.title) == slug && topic.creatorUuid != writer.toString();
    };
    co_return std::ranges::any_of(alike.items, isMeant);
}

// Texts are trimmed and empty ones left out, so a retry that differs only in outer spaces still
// equals the earlier proposal in create.
static QJsonObject fieldsOf(const Topic &topic)
{
    QJsonObject fields{{"title", topic.title.trimmed()}};
    if (const QString intro = topic.intro.trimmed(); !intro.isEmpty())
        fields["intro"] = intro;
    if (const QString description = topic.description.trimmed(); !description.isEmpty())
        fields["description"] = description;
    if (!topic.examplePicUrls.isEmpty())
        fields["example_pic_urls"] = QJsonArray::fromStringList(topic.examplePicUrls);
    return fields;
}

// Sends a topic and sorts out a slug that is already taken. After a lost answer this may mean that
// the first try has arrived; for a title with letters that the slug leaves out, it may be mere
// coincidence. The two cases are handled one after the other below.
QCoro::Task<Topic> Topics::create(Topic topic, const QObject *form)
{
    constexpr int slugTaken = 60402;
    const QPointer self(this);
    // The answer tells little more than the id, and until it is reviewed only its creator can see a topic.
    if (const auto &user = m_auth.state().user) {
        topic.creator = readRecord<UserSummary>(writeRecord(*user));
        topic.creatorUuid = user->userUuid;
    }
    Proposal proposal{fieldsOf(topic), topicSlug(topic.title), form, m_auth.uuid()};
    // The same form counts as the same topic even if its texts have changed since. Without a form
    // only equal fields count, as two null pointers would otherwise match.
    const auto isEarlier = [&](const Proposal &sent) {
        return sent.writer == proposal.writer && (sent.fields == proposal.fields || (form && sent.form == form));
    };
    const auto earlier = m_unanswered && isEarlier(*m_unanswered) ? m_unanswered : std::nullopt;
    if (earlier)
        proposal.slug = earlier->slug; // only that tells whether it has arrived
    QJsonObject answer;
    bool isRefused = false;
    try {
        answer = co_await propose(proposal);
    } catch (const ApiException &error) {
        // Without an earlier try, a taken slug is forgiven only if the title has letters that the
        // slug drops: "2024 春节" and "2024 中秋" both give "2024". Otherwise the caller gets the
        // error.
        isRefused = error.code() == slugTaken && self && (earlier || hasOtherLetters(topic.title));
        if (!isRefused)
            throw;
    }
    // Stands outside the handler because co_await is not allowed in it.
    if (isRefused && earlier) {
        const bool isOthers = co_await isTaken(proposal.slug);
        if (self)
            m_unanswered.reset();
        // The slug was found on somebody else's topic, so it does not prove an arrival. The
        // earlier proposal is forgotten by now, and the new call begins without one.
        if (self && isOthers)
            co_return co_await create(topic, form);
        // The first try counts as arrived, but the texts have changed since. The failure names the
        // earlier title, so that the new texts do not pass for created.
        if (earlier->fields != proposal.fields)
            throw Failure("an earlier version has arrived", "topicCreateArrived",
                          {{"title", earlier->fields["title"].toString()}});
        co_return topic; // nobody tells its id
    }
    if (isRefused) { // by quite another title
        // An empty title yields a slug from the time, such as "topic-1700000000000". If this
        // answer is lost too, propose keeps the new slug for the next try.
        proposal.slug = topicSlug({});
        answer = co_await propose(proposal);
    }
    // The id may stand at the top of the answer or inside "data"; if neither gives a positive one,
    // the topic is read from the answer instead.
    topic.id = valueIn<qint64>(answer.contains("id") ? answer : answer["data"].toObject(), "id");
    co_return topic.id > 0 ? topic : readTopic(answer);
}

QCoro::Task<TopicDraft> Topics::draftWithAi(TopicIdea idea)
{
    QJsonObject body{{"input", idea.text.trimmed()}};
    if (idea.previous)
        body["previousDraft"] = writeRecord(*idea.previous);
    if (const QString feedback = idea.feedback.trimmed(); !feedback.isEmpty())
        body["feedback"] = feedback;
    if (!idea.context.isEmpty()) {
        body["currentInputContext"] = idea.context;
        body["useCurrentInputAsContext"] = true;
    }
    const TopicDraft draft = readRecord<TopicDraft>(co_await m_client.postApi(ApiPath::topicAiDraft, body));
    // A draft of nothing but blanks counts as a failure, so the caller never has to handle an
    // empty one.
    if (draft.isEmpty())
        throw Failure("an empty draft", "topicCreateAiDraftEmpty");
    co_return draft;
}

// Turns one mark of a topic through the shared switches, starting from the state the caller shows.
// The reaction is held by reference across the waits, so it must outlive the task.
QCoro::Task<bool> Topics::toggle(const Reaction &reaction, Topic topic)
{
    const QPointer self(this);
    const qint64 id = topic.id;
    // Reads the state from the server directly instead of through fetchTopic, so nothing is told
    // about the topic here.
    const auto ask = [=, this, &reaction]() -> QCoro::Task<std::optional<Switches::State>> {
        const Topic present = readTopic(co_await m_client.getApi(single.of({id})));
        co_return Switches::State{present.*reaction.mark, present.*reaction.count};
    };
    const bool isNow = co_await m_switches.turn(
        {.path = reaction.path.of({id}), .ask = ask, .reasonKey = reaction.reasonKey},
        {topic.*reaction.mark, topic.*reaction.count}, tellMark(id, reaction.markName, reaction.countName));
    if (self)
        runAlone(attempt(fetchTopic(id))); // the answer does not tell the new state
    co_return isNow;
}

QCoro::Task<bool> Topics::toggleLike(Topic topic)
{
    // Static because toggle still refers to it after this function has returned its task.
    static const Reaction like{liking,        "liked",           "likeCount",
                               &Topic::liked, &Topic::likeCount, "topicDetailLoginToLike"};
    return toggle(like, topic);
}

QCoro::Task<bool> Topics::toggleFollow(Topic topic)
{
    static const Reaction follow{following,        "followed",          "followCount",
                                 &Topic::followed, &Topic::followCount, "topicDetailLoginToFollow"};
    return toggle(follow, topic);
}

void Topics::tellCommentCount(qint64 id, qint64 count)
{
    // Told before the fetch notes its starting point, so this count is not laid over the one that
    // the server then gives.
    tellChange(id, {{"commentCount", count}});
    runAlone(attempt(fetchTopic(id)));
}
