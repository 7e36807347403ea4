#pragma once

#include "canvas/drawing/Drawing.h"
#include "components/pages/PageObject.h"

#include <QPointer>

/// What the editor offers where one chooses colours for a drawing: those of its palette, in their places, and then the
/// others of the colour panel.
class OfferedPalette : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing MEMBER m_drawing REQUIRED)
    /// Each is {code, color}.
    Q_PROPERTY(QVariantList colors READ colors NOTIFY changed)

public:
    using PageObject::PageObject;
    void componentComplete() override;

    QVariantList colors() const { return m_colors; }
    /// Gives the drawing those of the colours that it lacks, and tells where all of them are in its palette.
    Q_INVOKABLE QList<int> take(QList<int> places) const;

signals:
    void changed();

private:
    void refresh();

    QPointer<Drawing> m_drawing;
    QList<PixelColor> m_palette;
    QVariantList m_colors;
};
