/*
 * Gives QML three lists of works that share one way of loading: loaderOf makes a loader for a
 * path, and each list gets its own. Whether comments are open is worked out anew at each read, and
 * changed tells when to read again.
 */
#pragma once

#include "api/address/ApiPath.h"
#include "api/artworks/Artworks.h"
#include "community/artworks/ArtworkList.h"

/// The works that the user has liked, kept or written about.
class TouchedArtworks : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *commented READ commented CONSTANT)
    Q_PROPERTY(PagedList *favorites READ favorites CONSTANT)
    Q_PROPERTY(PagedList *likes READ likes CONSTANT)
    /// Whether he may see comments at all.
    Q_PROPERTY(bool commentsOpen READ areCommentsOpen NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *commented() { return &m_commented; }
    PagedList *favorites() { return &m_favorites; }
    PagedList *likes() { return &m_likes; }
    bool areCommentsOpen() const;

signals:
    void changed();

private:
    ArtworkList::PageLoader loaderOf(const RequestPath &list);

    // loaderOf runs while the object is still being built, so it must not touch the lists.
    ArtworkList m_commented{loaderOf(ApiPath::profileComments), this, ArtworkList::profilePageSize};
    ArtworkList m_favorites{loaderOf(ApiPath::profileFavorites), this, ArtworkList::profilePageSize};
    ArtworkList m_likes{loaderOf(ApiPath::profileLikes), this, ArtworkList::profilePageSize};
};
