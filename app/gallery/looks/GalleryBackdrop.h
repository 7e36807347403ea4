#pragma once

#include <QQuickPaintedItem>

/// A night sky for the patterns of the gallery.
class GalleryBackdrop : public QQuickPaintedItem {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit GalleryBackdrop(QQuickItem *parent = nullptr);

    void paint(QPainter *painter) override;
};
