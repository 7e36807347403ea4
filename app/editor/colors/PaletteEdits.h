#pragma once

#include "patterns/document/PatternDocument.h"

// What the user can do with the colours of a document. Each function returns the new list.

/// Adds a colour at the end, unless the list is full or has its code already.
QList<PixelColor> withColor(QList<PixelColor> colors, const PixelColor &added);

/// Moves the colour with a code directly before another one, or to the end if the list lacks that.
QList<PixelColor> withColorBefore(QList<PixelColor> colors, const QString &moved, const QString &target);

/// Moves all colours with these codes to the front, in their present order.
QList<PixelColor> withColorsFirst(QList<PixelColor> colors, const QSet<QString> &codes);

/// Where the colours at some places of a list stand after such a change. Places outside it stay.
QList<int> placesAfter(QList<int> places, const QList<PixelColor> &before, const QList<PixelColor> &after);
