/*
 * Puts the drawing's colours into a temporary document, since editorPalette takes them from one,
 * together with the inventory's state.
 */
#include "DrawingPalette.h"

#include "beads/inventory/InventoryController.h"
#include "beads/palette/EditorPalette.h"
#include "canvas/drawing/Drawing.h"

QList<PixelColor> paletteOf(const Drawing &drawing, const InventoryController &inventory, const ColorSystems &systems)
{
    PatternDocument document;
    document.colors = drawing.colors();
    return editorPalette(&document, inventory.state(), systems);
}
