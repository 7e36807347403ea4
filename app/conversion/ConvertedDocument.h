#pragma once

#include "conversion/ImageConvertResult.h"

/// What the user sees in the new document.
struct ConvertedNames {
    QString document;
    QString frame;
    QString layer;
};

/// A new local document with one frame and one layer, which holds the pattern.
PatternDocument documentFromConvertResult(const ImageConvertResult &result, const ConvertedNames &names);
/// A document with the very cells and colours of a picture that shows a pattern already.
PatternDocument documentFromPatternPicture(const QByteArray &picture, QSize cells, const ConvertedNames &names);
