#pragma once

#include "components/pages/PageObject.h"

/// Copies a shared palette into the colour systems of the user.
class PaletteSaving : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const saving = new PageAction(this);
    /// Takes a SharedPalette and how the user calls it.
    Q_INVOKABLE void save(const QVariant &palette, const QString &name);
};
