/*
 * Fetches a whole work by its id once QML has set up the object, but keeps only its colors and
 * hands them to views as a list of variants.
 */
#pragma once

#include "api/artworks/Artworks.h"
#include "components/pages/PageObject.h"

/// What a poster tells of a work, and lists don't know.
class PosterArtwork : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId MEMBER m_id REQUIRED)
    /// Each an ArtworkColor.
    Q_PROPERTY(QVariantList colors READ colors NOTIFY changed)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)

public:
    using PageObject::PageObject;

    // Waits until QML has set the properties, as load() needs the id.
    void componentComplete() override { load(); }

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    Q_INVOKABLE void load()
    {
        loading->run([this] { return shared<Artworks>().fetchArtwork(m_id); },
                     [this](const Artwork &artwork) {
                         m_colors = artwork.colorGroup;
                         emit changed();
                     });
    }

signals:
    void changed();

private:
    // Empty until the first answer, and after a failed load still what the last good one brought.
    QVariantList colors() const { return FieldForm<QList<ArtworkColor>>::show(m_colors).toList(); }

    qint64 m_id = 0;
    QList<ArtworkColor> m_colors;
};
