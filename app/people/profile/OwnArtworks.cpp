/*
 * Keeps one search, which each page request passes on; a real change of it is announced and starts
 * the list over.
 */
#include "OwnArtworks.h"

void OwnArtworks::classBegin()
{
    PageObject::classBegin();
    m_works.showOwn([this](const ArtworkSummary &work) { return belongs(work); });
}

void OwnArtworks::setVisibility(const QString &visibility)
{
    // An unknown name stands for all.
    const auto wanted = valueNamed<ArtworkVisibility>(visibility).value_or(ArtworkVisibility::all);
    if (std::exchange(m_search.visibility, wanted) == wanted)
        return;
    emit changed();
    m_works.startOver();
}

void OwnArtworks::setKeyword(const QString &keyword)
{
    if (std::exchange(m_search.keyword, keyword.trimmed()) == m_search.keyword)
        return;
    emit changed();
    m_works.startOver();
}

bool OwnArtworks::belongs(const ArtworkSummary &work) const
{
    // With public works wanted, a private one gives true == false and does not belong. The keyword
    // is not looked at here.
    const bool isPrivate = work.status == ArtworkStatus::private_;
    return m_search.visibility == ArtworkVisibility::all
        || isPrivate == (m_search.visibility == ArtworkVisibility::private_);
}

QCoro::Task<ListPage<ArtworkSummary>> OwnArtworks::fetch(int page, int pageSize)
{
    return shared<Artworks>().fetchMyWorks(page, pageSize, m_search);
}
