#pragma once

#include "components/pages/PageObject.h"

/// Gets the colours of a palette for whoever wants one.
class PaletteChoice : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    Q_INVOKABLE void pick(qint64 id);

signals:
    /// Tells a SharedPalette.
    void picked(const QVariant &palette);

private:
    PageAction *const m_picking = new PageAction(this);
};
