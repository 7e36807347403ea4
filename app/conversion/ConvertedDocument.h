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
