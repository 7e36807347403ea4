#pragma once

#include "api/artworks/Artwork.h"
#include "publishing/form/ArtworkEntries.h"

/// Changes what is said of a published artwork, and leaves its pattern as it is.
class QuickEdit : public ArtworkEntries {
    Q_OBJECT
    QML_ELEMENT

    /// As the server has it now.
    Q_PROPERTY(Artwork artwork READ artwork WRITE begin NOTIFY changed)

public:
    using ArtworkEntries::ArtworkEntries;

    const Artwork &artwork() const { return m_artwork; }
    void begin(const Artwork &artwork);
    bool isDerived() const override { return m_artwork.sourceArtwork.has_value(); }

    Q_INVOKABLE void save();

signals:
    void saved();

private:
    [[nodiscard]] QCoro::Task<> send();

    Artwork m_artwork;
};
