#include "MyAlbums.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"

void MyAlbums::classBegin()
{
    PageObject::classBegin();
    // Before the list starts over: what one user looked for is nothing for the next one.
    connect(&shared<Artworks>(), &Artworks::myWorksChanged, this, [this] {
        m_search.clear();
        emit searchChanged();
    });
}

void MyAlbums::setSearch(const QString &search)
{
    if (std::exchange(m_search, search.trimmed()) == m_search)
        return;
    emit searchChanged();
    m_albums.refreshAfterTyping(m_search);
}

QCoro::Task<ListPage<AlbumSummary>> MyAlbums::fetch(int page, int pageSize)
{
    if (!shared<AuthNotifier>().state().user)
        co_return {{}, 0};
    auto albums = co_await shared<Albums>().fetchMine(page, pageSize, m_search);
    for (AlbumSummary &album : albums.items)
        album.isOwner = true; // whatever the server says of it here
    co_return albums;
}
