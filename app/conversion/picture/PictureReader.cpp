#include "PictureReader.h"

#include "conversion/picture/AreaResize.h"
#include "conversion/picture/CodedPictures.h"
#include "conversion/picture/HeicPhoto.h"
#include "core/failure/Failure.h"
#include "core/pictures/PictureFile.h"

#include <QColorSpace>

// A picture takes four bytes a pixel, and Qt refuses to take more than 128 MB. A larger photo is reduced while it is
// decoded; only a progressive one is held whole meanwhile, at two bytes for each colour channel of a pixel.
static constexpr qint64 mostPixels = 32 << 20;
static constexpr qint64 mostProgressivePixels = 4 * mostPixels;
static constexpr qint64 mostPhotoPixels = 8 * mostPixels;
/// Phone photos are held whole, too.
static constexpr qint64 mostHeicPixels = 2 * mostPixels;
/// What works row by row would need far more for a single row of all those pixels.
static constexpr int longestSide = 65'535;
/// Panoramas of phones are no longer.
static constexpr int longestHeicSide = 16'384;

static bool isTooLarge(QSize size, qint64 mostPixels, int longest = longestSide)
{
    return std::max(size.width(), size.height()) > longest || qint64(size.width()) * size.height() > mostPixels;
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

static QImage readHeic(const QByteArray &bytes, QSize needed)
{
    const HeicPhoto photo(bytes);
    const QSize size = photo.size();
    const QSize whole = photo.wholeSize();
    // It is decoded up to a square of its longer side.
    const qint64 side = std::max(whole.width(), whole.height());
    const bool holdsMore = side * side > mostHeicPixels && largestCodedPicture(bytes) > mostHeicPixels;
    if (isTooLarge(whole, mostHeicPixels, longestHeicSide) || holdsMore)
        throw Failure("the image is too large", "convertErrTooLarge");
    const QImage picture = size.isEmpty() ? QImage() : photo.read();
    if (picture.isNull())
        throw Failure("Failed to decode HEIC image", "imageHeicUnreadable");
    QImage reduced = resizeByArea(picture, picture.size() / reductionOf(size, needed));
    reduced.setColorSpace(picture.colorSpace());
    return reduced;
}

/// All that Qt reads.
static QImage readOther(const QByteArray &bytes, QSize needed)
{
    const Failure failure("Failed to decode image", "convertErrDecode");
    PictureFile file(bytes);
    QImageReader &reader = file.reader;
    if (!reader.canRead())
        throw failure;

    const QSize size = reader.size();
    const bool isPhoto = reader.format() == "jpeg";
    const bool isProgressive = isPhoto && bytes.contains("\xFF\xC2"); // how such a photo begins its picture
    if (isTooLarge(size, isProgressive ? mostProgressivePixels : isPhoto ? mostPhotoPixels : mostPixels))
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
    return picture;
}

QImage readPicture(const QByteArray &bytes, QSize needed)
{
    QImage picture = pictureFormatOf(bytes) == "heic" ? readHeic(bytes, needed) : readOther(bytes, needed);
    // Many phones write photos in a wider colour space. Their colours would come out pale.
    if (const QColorSpace space = picture.colorSpace(); space.isValid() && space != QColorSpace::SRgb)
        picture.convertToColorSpace(QColorSpace::SRgb);
    return picture;
}

QSize pictureSize(const QByteArray &bytes)
{
    if (pictureFormatOf(bytes) == "heic")
        return HeicPhoto(bytes).size();
    return PictureFile(bytes).size();
}

bool isCutOff(const QByteArray &bytes, const QImage &picture)
{
    // After the last scan of a photo comes its end.
    if (pictureFormatOf(bytes) != "jpeg" || bytes.lastIndexOf("\xFF\xD9") > bytes.lastIndexOf("\xFF\xDA"))
        return false;
    const auto isFiller = [&](QPoint corner) {
        const QRgb color = picture.pixel(corner);
        return std::abs(qRed(color) - 128) < 3 && std::abs(qGreen(color) - 128) < 3 && std::abs(qBlue(color) - 128) < 3;
    };
    const QRect area = picture.rect();
    return isFiller(area.topLeft()) || isFiller(area.topRight()) || isFiller(area.bottomLeft())
        || isFiller(area.bottomRight());
}
