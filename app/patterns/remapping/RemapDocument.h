#pragma once

#include "patterns/colors/PaletteMatcher.h"
#include "patterns/document/PatternDocument.h"

// For patterns that are new or only shown, in any palette. AdaptDocument.h is for those that the user has.

/// A palette in which each colour and each code stands once: of equal colours the first stays, of equal codes the later
/// ones get a number. No more than a document can hold.
QList<PixelColor> prepareTargetPalette(const QList<PixelColor> &palette);

/// The document in the colours of another palette, which becomes its own. A cell that names no colour takes the first
/// one. An empty palette changes nothing. Throws a Failure when an entry of either palette has no readable colour.
PatternDocument remapDocumentPalette(PaletteMatchAlgorithm algorithm, const QList<PixelColor> &target,
                                     const PatternDocument &document);

/// The document with only the colours that most cells of its first frame have.
PatternDocument limitDocumentColors(const PatternDocument &document, int limit, PaletteMatchAlgorithm algorithm);
