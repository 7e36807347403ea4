#include "PickedImage.h"

#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"

#include <QBuffer>
#include <QImageReader>

static constexpr QSize largest(2560, 2560);

void refuseUnreadableImage(const QByteArray &bytes)
{
    QBuffer buffer;
    buffer.setData(bytes);
    buffer.open(QIODevice::ReadOnly);
    if (QImageReader(&buffer).canRead())
        return;
    // Photos of phones, which few systems can read. Some come with the name of another kind.
    const bool isPhonePhoto = bytes.mid(4, 4) == "ftyp";
    throw Failure("no readable image", isPhonePhoto ? "imageHeicUnreadable" : "imagePickFailed");
}

QByteArray normalizePickedBytes(const QByteArray &bytes)
{
    QBuffer buffer;
    buffer.setData(bytes);
    buffer.open(QIODevice::ReadOnly);
    const QSize size = QImageReader(&buffer).size();
    if (size.boundedTo(largest) == size)
        return bytes;
    return encodePickedImage(readPicture(bytes, largest / 4));
}

QByteArray encodePickedImage(const QImage &image)
{
    const QSize smaller = image.size().scaled(largest, Qt::KeepAspectRatio).expandedTo({1, 1});
    const QImage reduced = resizeByArea(image, image.size().boundedTo(smaller));
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    // At this quality it takes a tenth of the time and hardly more room.
    reduced.save(&file, "png", 80);
    return file.data();
}
