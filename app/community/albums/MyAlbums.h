/*
 * Holds two lists, albums and collections, that share one search and one fetch. Each fetch reads
 * m_search when it runs, so a list that is refreshed after typing asks with the words of that
 * moment.
 */
#pragma once

#include "api/collections/Collections.h"
#include "api/session/AuthNotifier.h"
#include "community/albums/AlbumList.h"
#include "components/pages/PageObject.h"

/// The albums and collections of whoever is signed in.
class MyAlbums : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *albums READ albums CONSTANT)
    Q_PROPERTY(PagedList *collections READ collections CONSTANT)
    /// Only those with these words in their titles.
    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY searchChanged)
    /// How many albums come at once.
    Q_PROPERTY(int pageSize MEMBER m_pageSize)

public:
    using PageObject::PageObject;
    void classBegin() override;
    void componentComplete() override;

    PagedList *albums() { return &m_albums; }
    PagedList *collections() { return &m_collections; }
    QString search() const { return m_search; }
    void setSearch(const QString &search);

signals:
    void searchChanged();

private:
    // Kind is the shared object that is asked, Albums or Collections; both answer fetchMine with
    // AlbumSummary items.
    template <class Kind> [[nodiscard]] QCoro::Task<ListPage<AlbumSummary>> fetch(int page, int pageSize)
    {
        // Without a user the answer is an empty page with a total of 0, and the server is not
        // asked.
        if (!shared<AuthNotifier>().state().user)
            co_return {{}, 0};
        auto albums = co_await shared<Kind>().fetchMine(page, pageSize, m_search);
        for (AlbumSummary &album : albums.items)
            album.isOwner = true; // whatever the server says of it here
        co_return albums;
    }

    QString m_search;
    // Goes to m_albums in componentComplete, when QML has set it; the collections keep their own
    // size.
    int m_pageSize = PagedList::usualPageSize;
    AlbumList m_albums{[this](int page, int pageSize) { return fetch<Albums>(page, pageSize); }, this};
    CollectionList m_collections{[this](int page, int pageSize) { return fetch<Collections>(page, pageSize); }, this};
};
