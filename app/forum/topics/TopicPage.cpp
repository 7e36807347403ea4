#include "TopicPage.h"

#include "account/signin/LoginPrompt.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"

void TopicPage::classBegin()
{
    PageObject::classBegin();
    connect(&shared<Topics>(), &Topics::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!m_isKnown || id != m_id)
            return;
        updateRecord(m_topic, values);
        emit changed();
    });
    const AuthNotifier &auth = shared<AuthNotifier>();
    connect(&auth, &AuthNotifier::changed, this, &TopicPage::changed);
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        m_isUpToDate = false;
        load();
    });
    m_works.keepUpWith(shared<Artworks>());
    connect(&m_works, &PagedList::changed, this, &TopicPage::worksChanged);
    m_works.alsoRefresh([this]() -> QCoro::Task<> {
        load();
        co_return;
    });
}

void TopicPage::setTopic(const QVariant &topic)
{
    if (!topic.canConvert<Topic>())
        return;
    m_topic = topic.value<Topic>();
    m_isKnown = true;
}

bool TopicPage::areCommentsOpen() const { return ::areCommentsOpen(shared<AuthNotifier>().state()); }

void TopicPage::load()
{
    const int attempt = ++m_attempt;
    loading->runFor(
        attempt, [this] { return shared<Topics>().fetchTopic(m_id); },
        [=, this](const Topic &topic) {
            if (attempt != m_attempt)
                return;
            m_topic = topic;
            m_isKnown = m_isUpToDate = true;
            emit changed();
        });
}

QCoro::Task<ListPage<TopicArtwork>> TopicPage::fetchWorks(int page, int pageSize)
{
    const QPointer self(this);
    const ListPage<TopicArtwork> works = co_await shared<Topics>().fetchArtworks(m_id, page, pageSize);
    if (self)
        m_workTotal = works.total.value_or(0);
    co_return works;
}

QCoro::Task<> TopicPage::react(const char *reasonKey, LooseTruth Topic::*mark,
                               QCoro::Task<bool> (Topics::*toggle)(Topic))
{
    const QPointer self(this);
    Topics &topics = shared<Topics>();
    const Topic topic = m_topic;
    const auto isDone = [&topics, mark, id = m_id]() -> QCoro::Task<bool> {
        const Topic present = co_await topics.fetchTopic(id);
        co_return (present.*mark).isTrue;
    };
    const bool isWanted = co_await shared<LoginPrompt>().isWishOpen(isDone, LoginPrompt::GuestsToo, reasonKey);
    if (self && isWanted)
        co_await (topics.*toggle)(topic);
}

void TopicPage::toggleLike()
{
    liking->run([this] { return react("topicDetailLoginToLike", &Topic::liked, &Topics::toggleLike); });
}

void TopicPage::toggleFollow()
{
    following->run([this] { return react("topicDetailLoginToFollow", &Topic::followed, &Topics::toggleFollow); });
}
