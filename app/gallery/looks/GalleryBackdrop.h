#pragma once

#include "gallery/looks/StarField.h"

/// A night sky for the patterns of the gallery.
class GalleryBackdrop : public StarField {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit GalleryBackdrop(QQuickItem *parent = nullptr);

    void paint(QPainter *painter) override;
};
