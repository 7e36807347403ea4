#pragma once

#include "patterns/colors/PixelColor.h"

class ColorSystems;
class Drawing;
class InventoryController;

/// The colours that the editor offers for a drawing, see editorPalette.
QList<PixelColor> paletteOf(const Drawing &drawing, const InventoryController &inventory, const ColorSystems &systems);
