/*
 * Connects a topic's page to the signed-in user and to the artworks. The list of works follows
 * changes of the artworks, asks for the topic again when it refreshes, and reports its own changes
 * as worksChanged, on which the shown number of works depends.
 */
#include "TopicPage.h"

#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"

void TopicPage::classBegin()
{
    ShownRecordOf::classBegin();
    connect(&shared<AuthNotifier>(), &AuthNotifier::changed, this, &TopicPage::changed);
    const Artworks &artworks = shared<Artworks>();
    // First, while it still stands in the list.
    connect(&artworks, &Artworks::removed, this, [this](const QVariant &id) {
        // Only a work that is loaded in the list lowers the total. Others leave it as it is until
        // the next page is fetched.
        if (m_works.find(id.toLongLong()))
            --m_workTotal;
    });
    m_works.keepUpWith(artworks);
    connect(&m_works, &PagedList::changed, this, &TopicPage::worksChanged);
    m_works.alsoRefresh([this]() -> QCoro::Task<> {
        // load() returns nothing to wait for, so the refresh of the list does not wait for the
        // topic.
        load();
        co_return;
    });
}

bool TopicPage::areCommentsOpen() const { return ::areCommentsOpen(shared<AuthNotifier>().state()); }

QCoro::Task<ListPage<TopicArtwork>> TopicPage::fetchWorks(int page, int pageSize)
{
    const QPointer self(this);
    const ListPage<TopicArtwork> works = co_await shared<Topics>().fetchArtworks(id(), page, pageSize);
    // The page may have been closed during the wait. The works are returned in either case, but
    // the member may only be touched while the object exists.
    if (self)
        m_workTotal = works.total.value_or(0);
    co_return works;
}

void TopicPage::toggleLike()
{
    liking->run([this] { return shared<Topics>().toggleLike(*m_record); });
}

void TopicPage::toggleFollow()
{
    following->run([this] { return shared<Topics>().toggleFollow(*m_record); });
}
