#pragma once

#include <QImage>

inline double lumaOf(QRgb color) { return 0.2126 * qRed(color) + 0.7152 * qGreen(color) + 0.0722 * qBlue(color); }

/// What tells the kinds of pictures apart.
struct ImageMeasures {
    /// Which part of the neighbouring pixels is equal.
    double evenPart = 0;
    /// Which part of the others differs strongly, without soft shadows and the noise of JPEG, and which part lies where
    /// no two pixels are alike, as in fur or leaves.
    double clearPart = 0;
    double roughPart = 0;
    /// Which part of the whole picture is free of the noise that photos have.
    double cleanPart = 0;
    double meanGradient = 0;
    int lumaSpread = 0;
};

/// For pictures in ARGB32. What is transparent does not count.
ImageMeasures measureImage(const QImage &image);
QString profileOf(const ImageMeasures &measures);
