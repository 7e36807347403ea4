#pragma once

#include <QByteArray>
#include <QSize>

/// How a pixel becomes one of the palette's colours.
enum class ImagePixelAlgorithm { nearest, quantized, bayerDither, floydSteinberg, atkinson };

/// Where the palette comes from: some typical colours of the picture, or its own ones, with similar ones grouped.
enum class ImagePaletteMode { adaptive, sourceColors };

enum class ImageColorDistanceMethod { weightedRgb, cie76, ciede2000 };

struct ImageConvertRequest {
    QByteArray imageBytes;
    QSize target;
    ImagePixelAlgorithm algorithm = ImagePixelAlgorithm::nearest;
    ImagePaletteMode paletteMode = ImagePaletteMode::sourceColors;
    ImageColorDistanceMethod colorDistanceMethod = ImageColorDistanceMethod::ciede2000;
    /// How many colours the adaptive mode looks for.
    int adaptiveColorCount = 256;
    int sourceColorLimit = 256;
    /// How far apart the levels of a channel are by which the picture's own colours are grouped.
    int sourceColorSimilarityThreshold = 16;
};
