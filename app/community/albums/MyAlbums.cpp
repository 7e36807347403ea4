#include "MyAlbums.h"

#include "api/artworks/Artworks.h"

void MyAlbums::classBegin()
{
    PageObject::classBegin();
    // Before the list starts over: what one user looked for is nothing for the next one.
    connect(&shared<Artworks>(), &Artworks::myWorksChanged, this, [this] {
        m_search.clear();
        emit searchChanged();
    });
}

void MyAlbums::componentComplete()
{
    PageObject::componentComplete();
    m_albums.setPageSize(m_pageSize);
}

void MyAlbums::setSearch(const QString &search)
{
    if (std::exchange(m_search, search.trimmed()) == m_search)
        return;
    emit searchChanged();
    m_albums.refreshAfterTyping(m_search);
    m_collections.refreshAfterTyping(m_search);
}
