#pragma once

#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>
#include <QSize>

class InventoryController;
class Preferences;

constexpr int smallestCanvasSide = 8;
constexpr int largestCanvasSide = 512;

/// The size that a new canvas starts with: that of the last one, as far as a canvas may have it.
QSize lastCanvasSize(const Preferences &preferences);
void rememberCanvasSize(Preferences &preferences, QSize size);

/// The colours that a new canvas starts with: those of the active brand, or a few plain ones. They may be more than a
/// document can hold.
[[nodiscard]] QCoro::Task<QList<PixelColor>> startNewCanvasPalette(InventoryController &inventory);
