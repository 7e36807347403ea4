#include "VisitedAlbum.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "core/tasks/Attempt.h"

void VisitedAlbum::classBegin()
{
    ShownAlbum::classBegin();
    connect(&shared<Albums>(), &Albums::worksChanged, this, [this](qint64 album) {
        if (album == id())
            m_works.outdate();
    });
    // The list drops it by itself, but the album has one less.
    connect(&shared<Artworks>(), &Artworks::removed, this, [this] { runAlone(attempt(fetchAnew())); });
}

QCoro::Task<ListPage<ArtworkSummary>> VisitedAlbum::fetchWorks(int page, int pageSize)
{
    const QPointer self(this);
    if (page == 1)
        co_await fetchAnew(); // which tells whose it is
    if (!self)
        co_return {};
    co_return co_await shared<Albums>().fetchWorks(id(), page, pageSize, isOwn());
}
