#pragma once

#include "patterns/document/PatternDocument.h"

class ColorSystems;
struct InventoryState;

/// Whether a colour system has every colour of a palette, under the same code.
bool belongsToSystem(const QList<PixelColor> &palette, const QList<PixelColor> &system);

/// The colours that the editor offers: those of the document, if one is open, and then the others of the active brand.
/// A document with colours from elsewhere keeps to its own. Changes with the document, the inventory and the systems.
QList<PixelColor> editorPalette(const PatternDocument *document, const InventoryState &inventory,
                                const ColorSystems &systems);
