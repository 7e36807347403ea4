#pragma once

#include "core/tasks/Progress.h"
#include "exports/source/ExportSource.h"

/// How large a picture becomes.
enum class PictureQuality { preview, file };

/// Empty when there is no picture.
QByteArray writePng(const QImage &picture, const Progress &progress = {});

/// The pixels on a side of a cell: as many as wanted, unless the picture would become too large. Its frame or ground
/// leaves the pattern only a share of the picture.
int exportPixelSizeLimit(int wanted, QSize pattern, PictureQuality quality, double share = 1);

// Each of these is slow enough to be called in the background.

/// The bare pattern, with so many pixels on a side of a cell.
QImage renderOriginalImage(const ExportSource &source, int pixelSize, PictureQuality quality);

/// The pattern with a mat in a picture frame.
QImage renderFramePoster(const ExportSource &source, int pixelSize, int preset, PictureQuality quality);

/// The pattern before a soft ground of its own colours. The blur is 12 for the usual one.
QImage renderBlurPoster(const ExportSource &source, int pixelSize, double blur, PictureQuality quality);
