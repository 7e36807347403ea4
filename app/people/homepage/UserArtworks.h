#pragma once

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "community/albums/AlbumList.h"
#include "community/artworks/ArtworkList.h"

/// What a user shows to everybody, or what of it has some words in its title.
class UserArtworks : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The number of his homepage.
    Q_PROPERTY(qint64 publicId MEMBER m_publicId)
    Q_PROPERTY(QString keyword READ keyword WRITE setKeyword NOTIFY keywordChanged)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    Q_PROPERTY(PagedList *albums READ albums CONSTANT)

public:
    using PageObject::PageObject;

    QString keyword() const { return m_keyword; }
    void setKeyword(const QString &keyword);
    PagedList *works() { return &m_works; }
    PagedList *albums() { return &m_albums; }

    /// Where the pictures of the first works lie.
    Q_INVOKABLE QStringList covers() const;

signals:
    void keywordChanged();

private:
    qint64 m_publicId = 0;
    QString m_keyword;
    ArtworkList m_works{[this](int page, int pageSize) {
                            return shared<Artworks>().fetchOfUser(m_publicId, page, pageSize, m_keyword);
                        },
                        this, 50};
    AlbumList m_albums{
        [this](int page, int pageSize) { return shared<Albums>().fetchOfUser(m_publicId, page, pageSize, m_keyword); },
        this};
};
