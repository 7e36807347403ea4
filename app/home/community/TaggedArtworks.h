#pragma once

#include "community/artworks/ArtworkList.h"
#include "home/community/ArtworkFeed.h"

/// The works that have a tag.
class TaggedArtworks : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString tag MEMBER m_tag REQUIRED)
    /// "latest" or "hot"
    Q_PROPERTY(QString sort READ sort WRITE setSort NOTIFY sortChanged)
    Q_PROPERTY(PagedList *works READ works CONSTANT)

public:
    explicit TaggedArtworks(QObject *parent = nullptr)
        : PageObject(parent)
    {
        m_works.showPublic();
    }

    QString sort() const { return m_sort; }
    void setSort(const QString &sort)
    {
        if (std::exchange(m_sort, sort) == sort)
            return;
        emit sortChanged();
        m_works.startOver();
    }
    PagedList *works() { return &m_works; }

signals:
    void sortChanged();

private:
    QString m_tag;
    QString m_sort = "latest";
    ArtworkList m_works{[this](int page, int size) {
                            FeedSearch search;
                            search.tag = m_tag;
                            search.sort = m_sort;
                            return shared<ArtworkFeed>().fetchWorks(page, size, search);
                        },
                        this, 30};
};
