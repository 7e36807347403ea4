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
    connect(&artworks, &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        mapItems([&](AlbumSummary &album) {
            for (AlbumPreview &work : album.previewArtworks) {
                if (work.id == id)
                    updateRecord(work, values); // it may look different now
            }
        });
    });
    connect(&artworks, &Artworks::myWorksChanged, this, &AlbumList::startOver);
}
