#pragma once

#include "api/palettes/SharedPalette.h"
#include "components/pages/PageObject.h"

/// Takes palettes of the user from where everybody sees them, and puts them back.
class PaletteListing : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// For the ids of palettes.
    Q_PROPERTY(PageAction *listing MEMBER listing CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const listing = new PageAction(this);
    Q_INVOKABLE void takeDown(const SharedPalette &palette);
    Q_INVOKABLE void relist(const SharedPalette &palette);

signals:
    void relisted();
};
