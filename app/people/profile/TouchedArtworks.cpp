/*
 * Sets up three lists that differ in their path, and outdates the commented one when a comment is
 * posted or removed.
 */
#include "TouchedArtworks.h"

#include "api/comments/Comments.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"

void TouchedArtworks::classBegin()
{
    PageObject::classBegin();
    m_favorites.showMarked("is_favorited");
    m_likes.showMarked("is_liked");
    const Comments &comments = shared<Comments>();
    connect(&comments, &Comments::posted, &m_commented, &ArtworkList::outdate);
    connect(&comments, &Comments::removed, &m_commented, &ArtworkList::outdate);
    connect(&shared<AuthNotifier>(), &AuthNotifier::changed, this, &TouchedArtworks::changed);
}

// The leading :: reaches the free function, which the member's name hides.
bool TouchedArtworks::areCommentsOpen() const { return ::areCommentsOpen(shared<AuthNotifier>().state()); }

ArtworkList::PageLoader TouchedArtworks::loaderOf(const RequestPath &list)
{
    // The path is copied, as the loader outlives this call.
    return [=, this](int page, int pageSize) { return shared<Artworks>().fetchProfileWorks(list, page, pageSize); };
}
