/*
 * Keeps the lists of favorites and likes true to marks set elsewhere: followMark hears each change
 * of a work and removes its row or outdates the list. The commented list is outdated by each
 * comment posted or removed.
 */
#include "TouchedWorks.h"

#include "api/comments/Comments.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"

void TouchedWorks::classBegin()
{
    PageObject::classBegin();
    followMark(m_favorites, "is_favorited", &ArtworkSummary::isFavorited);
    followMark(m_likes, "is_liked", &ArtworkSummary::isLiked);
    const Comments &comments = shared<Comments>();
    connect(&comments, &Comments::posted, &m_commented, &ArtworkList::outdate);
    connect(&comments, &Comments::removed, &m_commented, &ArtworkList::outdate);
    connect(&shared<AuthNotifier>(), &AuthNotifier::changed, this, &TouchedWorks::changed);
}

bool TouchedWorks::areCommentsOpen() const { return ::areCommentsOpen(shared<AuthNotifier>().state()); }

ArtworkList::PageLoader TouchedWorks::loaderOf(const RequestPath &list)
{
    return [=, this](int page, int pageSize) { return shared<Artworks>().fetchProfileWorks(list, page, pageSize); };
}

void TouchedWorks::followMark(ArtworkList &list, const QString &key, bool ArtworkSummary::*mark)
{
    // The list is the context of the connection, which therefore ends with it, so the captured
    // reference is not used after that.
    connect(&shared<Artworks>(), &Artworks::changed, &list, [=, &list](const QVariant &id, const QJsonObject &values) {
        if (!values.contains(key))
            return;
        if (!values[key].toBool()) {
            // Told for the first time, it is only a wish, which may fail. Then the work has to stay.
            list.removeItems([&](const ArtworkSummary &work) { return work.id == id && !(work.*mark); });
            return;
        }
        // A work already listed changes nothing. Otherwise the list is outdated, as an id and some
        // values do not make a row.
        for (int row = 0; row < list.rowCount(); ++row) {
            if (list.item(row).id == id)
                return;
        }
        list.outdate();
    });
}
