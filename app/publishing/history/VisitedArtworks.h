#pragma once

#include "community/artworks/ArtworkList.h"
#include "components/pages/PageObject.h"

/// The works that the user has looked at, the latest first.
class VisitedArtworks : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// Only works with these words are shown.
    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY searchChanged)

public:
    using PageObject::PageObject;

    PagedList *works() { return &m_works; }
    const QString &search() const { return m_search; }
    void setSearch(const QString &search);

signals:
    void searchChanged();

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetch(int page, int pageSize);

    QString m_search;
    ArtworkList m_works{[this](int page, int pageSize) { return fetch(page, pageSize); }, this, 50};
};
