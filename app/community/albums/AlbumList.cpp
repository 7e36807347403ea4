#include "AlbumList.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"

void AlbumList::follow(const PageObject &page)
{
    const Albums &albums = page.shared<Albums>();
    keepUpWith(albums);
    connect(&albums, &Albums::added, this, &AlbumList::outdate);
    connect(&page.shared<Artworks>(), &Artworks::myWorksChanged, this, &AlbumList::startOver);
}
