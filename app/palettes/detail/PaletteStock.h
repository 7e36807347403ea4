#pragma once

#include "api/palettes/SharedPalette.h"
#include "components/pages/PageObject.h"

/// Tells of which colours of a palette the user has beads, in the colour system that he works with.
class PaletteStock : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(SharedPalette palette MEMBER m_palette NOTIFY changed)
    /// How many he has, by the codes of the palette: {"A1": 120}. The others are missing.
    Q_PROPERTY(QVariantMap quantities READ quantities NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

signals:
    void changed();

private:
    QVariantMap quantities() const;

    SharedPalette m_palette;
};
