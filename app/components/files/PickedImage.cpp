#include "PickedImage.h"

#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/files/FileNames.h"
#include "core/pictures/PictureFile.h"

static constexpr QSize largest(2560, 2560);

void refuseUnreadableImage(const QByteArray &bytes)
{
    if (pictureFormatOf(bytes).isEmpty())
        throw Failure("no readable image", "imagePickFailed");
}

QByteArray normalizePickedBytes(const QByteArray &bytes)
{
    const QSize size = pictureSize(bytes);
    if (size.boundedTo(largest) == size && pictureFormatOf(bytes) != "heic")
        return bytes;
    return encodePickedImage(readPicture(bytes, largest / 4));
}

static QImage reducedTo(int longest, const QImage &image)
{
    const QSize smaller = image.size().scaled(longest, longest, Qt::KeepAspectRatio).expandedTo({1, 1});
    return resizeByArea(image, image.size().boundedTo(smaller));
}

static QByteArray writePixels(const QImage &image, const char *format, int quality)
{
    const QImage pixels(image.constBits(), image.width(), image.height(), image.bytesPerLine(), image.format());
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    pixels.save(&file, format, quality);
    return file.data();
}

QByteArray encodePickedImage(const QImage &image)
{
    // At this quality it takes a tenth of the time and hardly more room.
    return writePixels(reducedTo(largest.width(), image), "png", 80);
}

static bool isTransparent(const QImage &image)
{
    for (int y = 0; y < image.height(); ++y) {
        const auto *row = reinterpret_cast<const QRgb *>(image.constScanLine(y));
        if (std::any_of(row, row + image.width(), [](QRgb pixel) { return qAlpha(pixel) < 255; }))
            return true;
    }
    return false;
}

PickedImage photoToSend(const QByteArray &bytes, const QString &name)
{
    constexpr int longest = 2048;
    const QImage photo = reducedTo(longest, readPicture(bytes, QSize(longest, longest) / 4));
    const QString baseName = splitFileExtension(name, {}).baseName;
    if (isTransparent(photo))
        return {writePixels(photo, "png", 80), baseName + ".png"};
    return {writePixels(photo, "jpg", 88), baseName + ".jpg"};
}
