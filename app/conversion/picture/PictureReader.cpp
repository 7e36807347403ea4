#include "PictureReader.h"

#include "core/failure/Failure.h"

#include <QBuffer>
#include <QColorSpace>
#include <QImageReader>

// A picture takes four bytes a pixel, and Qt refuses to take more than 128 MB. A larger photo is reduced while it is
// decoded; only a progressive one is held whole meanwhile, at two bytes for each colour channel of a pixel.
static constexpr qint64 mostPixels = 32 << 20;
static constexpr qint64 mostProgressivePixels = 4 * mostPixels;
static constexpr qint64 mostPhotoPixels = 8 * mostPixels;
/// What works row by row would need far more for a single row of all those pixels.
static constexpr int longestSide = 65'535;

static bool isTooLarge(QSize size, bool isPhoto, const QByteArray &bytes)
{
    const qint64 pixels = qint64(size.width()) * size.height();
    if (std::max(size.width(), size.height()) > longestSide || pixels > (isPhoto ? mostPhotoPixels : mostPixels))
        return true;
    return pixels > mostProgressivePixels && bytes.contains("\xFF\xC2"); // how a progressive photo begins its picture
}

/// By how much a photo is reduced: its decoder halves it up to three times at next to no cost.
static int reductionOf(QSize size, QSize needed)
{
    const auto isStillTooLarge = [&](int part) {
        return qint64(size.width() / part) * (size.height() / part) > mostPixels;
    };
    const auto hasPlenty = [&](int part) {
        return !needed.isEmpty() && size.width() / part >= 4 * needed.width()
            && size.height() / part >= 4 * needed.height();
    };
    int reduction = 1;
    while (reduction < 8 && (isStillTooLarge(reduction) || hasPlenty(2 * reduction)))
        reduction *= 2;
    return reduction;
}

QImage readPicture(const QByteArray &bytes, QSize needed)
{
    const Failure failure("Failed to decode image", "convertErrDecode");
    QBuffer buffer;
    buffer.setData(bytes);
    buffer.open(QIODevice::ReadOnly);
    QImageReader reader(&buffer);
    reader.setAutoTransform(true);
    // A drawing may name files of this computer, and nest without end.
    if (!reader.canRead() || reader.format().startsWith("svg"))
        throw failure;

    const QSize size = reader.size();
    const bool isPhoto = reader.format() == "jpeg";
    if (isTooLarge(size, isPhoto, bytes))
        throw Failure("the image is too large", "convertErrTooLarge");
    if (isPhoto) {
        const bool liesOnItsSide = reader.transformation() & QImageIOHandler::TransformationRotate90;
        const int reduction = reductionOf(size, liesOnItsSide ? needed.transposed() : needed);
        if (reduction > 1) {
            // Without its last few pixels the size divides evenly, and no second, blurring step follows.
            const QSize reduced(size.width() / reduction, size.height() / reduction);
            reader.setClipRect(QRect(QPoint(), reduced * reduction));
            reader.setScaledSize(reduced);
        }
    }

    QImage picture = reader.read();
    picture.convertTo(QImage::Format_ARGB32);
    if (picture.isNull())
        throw failure;
    // Many phones write photos in a wider colour space. Their colours would come out pale.
    if (const QColorSpace space = picture.colorSpace(); space.isValid() && space != QColorSpace::SRgb)
        picture.convertToColorSpace(QColorSpace::SRgb);
    return picture;
}

QSize pictureSize(const QByteArray &bytes)
{
    QBuffer buffer;
    buffer.setData(bytes);
    buffer.open(QIODevice::ReadOnly);
    const QImageReader reader(&buffer);
    return reader.transformation() & QImageIOHandler::TransformationRotate90 ? reader.size().transposed()
                                                                             : reader.size();
}
