#pragma once

#include <QImage>

/// Reads a picture of any kind that one may choose: upright, in ARGB32 and sRGB, and of an animation the first frame.
/// Throws a Failure for what cannot be read, or only with too much memory. Who reduces the picture anyway names the
/// size that he needs: a large photo is then decoded faster, at a part of its size that leaves at least four pixels for
/// each one needed, in width and in height.
QImage readPicture(const QByteArray &bytes, QSize needed = {});

/// The upright size of a picture, read from the beginning of its file; empty when it does not say.
QSize pictureSize(const QByteArray &bytes);

/// Whether a part of a photo is missing, as after a broken download. It was read as plain grey.
bool isCutOff(const QByteArray &bytes, const QImage &picture);
