#pragma once

#include "patterns/document/PatternDocument.h"

/// A document with only what is seen of it, for its colours as others would count them.
PatternDocument seenDocument(const PatternDocument &document);

/// What the cells of a document hold, each text once, in the order in which it first appears.
QStringList usedColorValues(const PatternDocument &document);

/// The colours of the palette that are painted somewhere, and an entry for each painted "#RRGGBB" that is not in it.
QList<PixelColor> usedColorGroup(const PatternDocument &document);
