#pragma once

#include "patterns/cells/LayerCells.h"
#include "patterns/document/PatternDocument.h"

#include <QRgb>

/// How many cells have one colour.
struct ColorUsage {
    /// normalizeColorKey of the code.
    QString key;
    QString code;
    /// "#" and capital digits.
    QString hex;
    QRgb color = 0;
    int count = 0;
};

/// "#" or not, and six or eight hexadecimal digits.
bool isHexColorText(const QString &text);

/// One key for all spellings of a code or of a colour: in capitals, a colour without its "#".
QString normalizeColorKey(const QString &text);

/// The colours of the cells, the most used first. A cell may name a colour by its code or by the colour itself.
QList<ColorUsage> colorUsageList(const QList<PixelColor> &palette, const LayerCells &cells);
