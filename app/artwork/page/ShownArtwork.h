#pragma once

#include "api/albums/AlbumSummary.h"
#include "api/artworks/Artworks.h"
#include "components/pages/ShownRecord.h"
#include "core/sharing/FollowChanges.h"
#include "core/tasks/Attempt.h"

/// A published work on its own page, as it is now, whoever changes it.
class ShownArtwork : public ShownRecordOf<Artwork, Artworks> {
    Q_OBJECT
    QML_ELEMENT

    /// Whether the server has told all. Until then price, rights and owner are unknown.
    Q_PROPERTY(bool complete MEMBER m_isComplete NOTIFY changed)
    /// The first album that holds it, or undefined.
    Q_PROPERTY(QVariant album READ album NOTIFY albumChanged)

public:
    using ShownRecordOf::ShownRecordOf;

    void classBegin() override;

    /// A list knows only a part of it.
    void setRecord(const QVariant &summary) override;
    QVariant album() const { return m_album ? QVariant::fromValue(*m_album) : QVariant(); }

signals:
    void albumChanged();

protected:
    [[nodiscard]] QCoro::Task<Artwork> fetch() override;
    void take(const Artwork &artwork) override;

private:
    void followAuthor();
    void followAlbums();
    [[nodiscard]] QCoro::Task<> findAlbum();

    ChangeFollower *const m_findingAlbum = new ChangeFollower([this] { return attempt(findAlbum()); }, this);
    std::optional<AlbumSummary> m_album;
    bool m_isComplete = false;
};
