#pragma once

#include "community/albums/AlbumList.h"
#include "components/pages/PageObject.h"

/// The albums of whoever is signed in.
class MyAlbums : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *albums READ albums CONSTANT)
    /// Only those with these words in their titles.
    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY searchChanged)

public:
    using PageObject::PageObject;
    void classBegin() override;

    PagedList *albums() { return &m_albums; }
    QString search() const { return m_search; }
    void setSearch(const QString &search);

signals:
    void searchChanged();

private:
    [[nodiscard]] QCoro::Task<ListPage<AlbumSummary>> fetch(int page, int pageSize);

    QString m_search;
    AlbumList m_albums{[this](int page, int pageSize) { return fetch(page, pageSize); }, this};
};
