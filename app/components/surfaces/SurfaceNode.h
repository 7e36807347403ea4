#pragma once

#include "components/surfaces/SurfaceLayer.h"

class QQuickWindow;
class QSGNode;

PictureRules pictureRules(const QQuickWindow &window);

/// What an item returns from updatePaintNode to show pictures, the first one lowest.
QSGNode *showLayers(QSGNode *before, QQuickWindow &window, const QList<SurfaceLayer> &layers);
