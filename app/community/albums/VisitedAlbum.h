#pragma once

#include "community/albums/ShownAlbum.h"
#include "community/artworks/ArtworkList.h"

/// An album to look at. Only its owner finds the works there that nobody else can see.
class VisitedAlbum : public ShownAlbum {
    Q_OBJECT
    QML_ELEMENT

public:
    using ShownAlbum::ShownAlbum;

    void classBegin() override;

    PagedList *works() override { return &m_works; }

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchWorks(int page, int pageSize);

    ArtworkList m_works{[this](int page, int pageSize) { return fetchWorks(page, pageSize); }, this};
};
