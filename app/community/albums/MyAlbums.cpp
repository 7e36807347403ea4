#include "MyAlbums.h"

#include "api/albums/Albums.h"
#include "api/session/AuthNotifier.h"
#include "core/tasks/RunAlone.h"

void MyAlbums::setSearch(const QString &search)
{
    if (std::exchange(m_search, search.trimmed()) == m_search)
        return;
    emit searchChanged();
    runAlone(m_albums.load());
}

QCoro::Task<ListPage<AlbumSummary>> MyAlbums::fetch(int page, int pageSize)
{
    if (!shared<AuthNotifier>().state().user)
        co_return {{}, 0};
    co_return co_await shared<Albums>().fetchMine(page, pageSize, m_search);
}
