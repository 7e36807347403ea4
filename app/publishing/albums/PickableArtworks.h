#pragma once

#include "api/artworks/Artworks.h"
#include "community/artworks/ArtworkList.h"
#include "publishing/albums/ArtworkChoice.h"

/// The public works of the user, without those that are there already. What he has chosen stays chosen, whatever he
/// looks for next.
class PickableArtworks : public ArtworkChoice {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// The ids of those that are there already.
    Q_PROPERTY(QVariantList existing MEMBER m_existing)
    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY changed)
    /// "latest" or "hot"
    Q_PROPERTY(QString sort READ sort WRITE setSort NOTIFY changed)

public:
    using ArtworkChoice::ArtworkChoice;

    PagedList *works() { return &m_works; }

    const QString &search() const { return m_search.keyword; }
    void setSearch(const QString &search);
    const QString &sort() const { return m_search.sort; }
    void setSort(const QString &sort);

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> pick(int page, int pageSize);

    QVariantList m_existing;
    ArtworkSearch m_search{.visibility = ArtworkVisibility::public_};

    /// The next page of the server, since the list last started.
    int m_next = 1;
    int m_start = 0;
    /// How many works it has gone through, and how many of them can be picked.
    qsizetype m_passed = 0;
    int m_found = 0;
    ArtworkList m_works{[this](int page, int pageSize) { return pick(page, pageSize); }, this, 60};
};
