/*
 * Ties a list of the user's works to a search by visibility and keyword. The setters change
 * m_search and the list's loader reads it through fetch, so a new search takes effect with the
 * next page asked for.
 */
#pragma once

#include "api/artworks/Artworks.h"
#include "community/artworks/ArtworkList.h"

/// The works of whoever is signed in, or those among them that he looks for.
class OwnArtworks : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// "all", "public" or "private"
    Q_PROPERTY(QString visibility READ visibility WRITE setVisibility NOTIFY changed)
    Q_PROPERTY(QString keyword READ keyword WRITE setKeyword NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *works() { return &m_works; }
    QString visibility() const { return nameOf(m_search.visibility); }
    void setVisibility(const QString &visibility);
    QString keyword() const { return m_search.keyword; }
    void setKeyword(const QString &keyword);

signals:
    // Both properties share this signal, so a change of either makes QML bindings read both again.
    void changed();

private:
    bool belongs(const ArtworkSummary &work) const;
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetch(int page, int pageSize);

    ArtworkSearch m_search;
    ArtworkList m_works{[this](int page, int pageSize) { return fetch(page, pageSize); }, this,
                        ArtworkList::profilePageSize};
};
