#pragma once

#include "api/albums/AlbumSummary.h"
#include "api/artworks/Artwork.h"
#include "components/pages/PageObject.h"

/// A published work with a page of its own, as it is now, whoever changes it.
class ArtworkPage : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId MEMBER m_id)
    /// What a list knows of it, if it comes from one. That is shown until the server has told the rest.
    Q_PROPERTY(QVariant summary READ summary WRITE setSummary)
    /// Undefined while nothing is known of it.
    Q_PROPERTY(QVariant artwork READ artwork NOTIFY changed)
    /// Whether the server has told all. Until then price, rights and owner are unknown.
    Q_PROPERTY(bool complete MEMBER m_isComplete NOTIFY changed)
    /// Whether its marks are those of whoever is signed in now. Else a press would take back an earlier like.
    Q_PROPERTY(bool upToDate MEMBER m_isUpToDate NOTIFY changed)
    /// Nobody can see it any more, or this user never could.
    Q_PROPERTY(bool gone READ isGone NOTIFY changed)
    /// The first album that holds it, or undefined.
    Q_PROPERTY(QVariant album READ album NOTIFY albumChanged)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;
    void componentComplete() override { load(); }

    QVariant summary() const { return QVariant::fromValue<ArtworkSummary>(m_artwork); }
    void setSummary(const QVariant &summary);
    QVariant artwork() const { return m_isKnown ? QVariant::fromValue(m_artwork) : QVariant(); }
    bool isGone() const;
    QVariant album() const { return m_album ? QVariant::fromValue(*m_album) : QVariant(); }

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    Q_INVOKABLE void load();

signals:
    void changed();
    void albumChanged();

private:
    void followWork();
    void followAuthor();
    void followAlbums();
    void show(const Artwork &artwork);
    [[nodiscard]] QCoro::Task<> findAlbum();

    qint64 m_id = 0;
    Artwork m_artwork;
    std::optional<AlbumSummary> m_album;
    bool m_isKnown = false;
    bool m_isComplete = false;
    bool m_isRemoved = false;
    bool m_isUpToDate = false;
    int m_attempt = 0;
};
