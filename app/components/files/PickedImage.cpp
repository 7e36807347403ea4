#include "PickedImage.h"

#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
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

QByteArray encodePickedImage(const QImage &image)
{
    const QSize smaller = image.size().scaled(largest, Qt::KeepAspectRatio).expandedTo({1, 1});
    const QImage reduced = resizeByArea(image, image.size().boundedTo(smaller));
    // Nothing but the pixels: a photo may bring along where it was taken.
    const QImage pixels(reduced.constBits(), reduced.width(), reduced.height(), reduced.bytesPerLine(),
                        reduced.format());
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    // At this quality it takes a tenth of the time and hardly more room.
    pixels.save(&file, "png", 80);
    return file.data();
}
