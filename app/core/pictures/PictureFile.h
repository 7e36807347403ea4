#pragma once

#include <QBuffer>
#include <QImageReader>

/// How the names of the pictures end that one may choose.
inline const QStringList pictureEndings{"png", "jpg", "jpeg", "webp", "heic", "heif", "gif", "bmp"};

/// Which of their formats some bytes have: "png", "jpeg", "webp", "heic", "gif" or "bmp". Empty for all others.
QByteArray pictureFormatOf(const QByteArray &bytes);

/// A picture from outside, to be read by Qt. No other formats are tried: the readers of some rare ones take all the
/// memory that a damaged file asks for. Phone photos are none of Qt's formats, see readPicture.
struct PictureFile {
    explicit PictureFile(const QByteArray &bytes);

    /// Upright, as it is read.
    QSize size() const;
    /// Lets it be read as small as it can be while it covers the wanted size; a side of 0 has no say.
    void reduceTo(QSize wanted);

    QBuffer buffer;
    QImageReader reader;
};
