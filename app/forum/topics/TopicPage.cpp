#include "TopicPage.h"

#include "account/signin/LoginPrompt.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"

void TopicPage::classBegin()
{
    ShownRecordOf::classBegin();
    connect(&shared<AuthNotifier>(), &AuthNotifier::changed, this, &TopicPage::changed);
    m_works.keepUpWith(shared<Artworks>());
    connect(&m_works, &PagedList::changed, this, &TopicPage::worksChanged);
    m_works.alsoRefresh([this]() -> QCoro::Task<> {
        load();
        co_return;
    });
}

bool TopicPage::areCommentsOpen() const { return ::areCommentsOpen(shared<AuthNotifier>().state()); }

QCoro::Task<ListPage<TopicArtwork>> TopicPage::fetchWorks(int page, int pageSize)
{
    const QPointer self(this);
    const ListPage<TopicArtwork> works = co_await shared<Topics>().fetchArtworks(id(), page, pageSize);
    if (self)
        m_workTotal = works.total.value_or(0);
    co_return works;
}

QCoro::Task<> TopicPage::react(const char *reasonKey, LooseTruth Topic::*mark,
                               QCoro::Task<bool> (Topics::*toggle)(Topic))
{
    const QPointer self(this);
    Topics &topics = shared<Topics>();
    const Topic topic = *m_record;
    const auto isDone = [&topics, mark, id = id()]() -> QCoro::Task<bool> {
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
