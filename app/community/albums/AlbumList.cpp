#include "AlbumList.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"

void AlbumList::follow(const PageObject &page)
{
    const Albums &albums = page.shared<Albums>();
    keepUpWith(albums);
    connect(&albums, &Albums::added, this, &AlbumList::outdate);
    const Artworks &artworks = page.shared<Artworks>();
    connect(&artworks, &Artworks::removed, this, &AlbumList::outdate); // one of them may have held it
    connect(&artworks, &Artworks::myWorksChanged, this, &AlbumList::startOver);
}
