#pragma once

#include <QBuffer>
#include <QImage>

/// A picture as a PNG file.
inline QByteArray pngOf(const QImage &image)
{
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    image.save(&file, "PNG");
    return file.data();
}
