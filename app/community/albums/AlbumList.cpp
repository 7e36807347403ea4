/*
 * Connects album lists to the signals of the shared records. New albums and removed works outdate
 * the list, a changed work is patched into the previews in place, and a change of the user's works
 * starts it over.
 */
#include "AlbumList.h"

#include "api/artworks/Artworks.h"
#include "api/collections/Collections.h"

void AlbumList::follow(const PageObject &page, const ServerRecords &records)
{
    keepUpWith(records);
    connect(&records, &ServerRecords::added, this, &AlbumList::outdate);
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

void CollectionList::follow(const PageObject &page)
{
    const Collections &collections = page.shared<Collections>();
    // Calls the base's overload with Collections, so the list follows these instead of Albums.
    AlbumList::follow(page, collections);
    connect(&collections, &Collections::worksChanged, this, &CollectionList::outdate); // another cover and number
}
