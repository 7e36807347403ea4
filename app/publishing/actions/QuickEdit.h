#pragma once

#include "api/artworks/Artwork.h"
#include "publishing/form/ArtworkForm.h"

/// Changes what is said of a published artwork, and leaves its pattern as it is.
class QuickEdit : public ArtworkForm {
    Q_OBJECT
    QML_ELEMENT

    /// As the server has it now.
    Q_PROPERTY(Artwork artwork MEMBER m_artwork)

public:
    explicit QuickEdit(QObject *parent = nullptr)
        : ArtworkForm({}, parent)
    {
    }

    bool isDerived() const override { return m_artwork.sourceArtwork.has_value(); }

protected:
    QCoro::Task<Beginning> load() override;
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "updateSuccess"; }

private:
    Artwork m_artwork;
};
