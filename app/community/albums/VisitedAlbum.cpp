#include "VisitedAlbum.h"

#include "api/albums/Albums.h"

void VisitedAlbum::classBegin()
{
    ShownAlbum::classBegin();
    connect(&shared<Albums>(), &Albums::worksChanged, this, [this](qint64 album) {
        if (album == id())
            m_works.outdate();
    });
}

QCoro::Task<ListPage<ArtworkSummary>> VisitedAlbum::fetchWorks(int page, int pageSize)
{
    const auto works = shared<Albums>().fetchWorks(id(), page, pageSize);
    if (page == 1)
        co_await fetchAlbum();
    co_return co_await works;
}
