/*
 * Prepares chosen pictures for use and for sending. The still ones are decoded, reduced by
 * reducedTo() and written anew by writePixels(); needsPng() picks the format of a photo to send.
 * Animations are rebuilt frame by frame as a GIF, and whatever turns out not to be one goes
 * through photoToSend().
 */
#include "PickedImage.h"

#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/files/FileNames.h"
#include "core/pictures/PictureFile.h"
#include "core/tasks/Logged.h"
#include "patterns/gif/GifWriter.h"

static constexpr QSize largest(2560, 2560);

void refuseUnreadableImage(const QByteArray &bytes)
{
    if (pictureFormatOf(bytes).isEmpty())
        throw Failure("no readable image", "imagePickFailed");
}

QByteArray normalizePickedBytes(const QByteArray &bytes)
{
    const QSize size = pictureSize(bytes);
    // 2560x2560 still passes, 2561x100 does not. A HEIC file is converted at any size.
    if (size.boundedTo(largest) == size && pictureFormatOf(bytes) != "heic")
        return bytes;
    return logged("PlatformImageService._normalizePickedBytes error:",
                  [&] { return encodePickedImage(readPicture(bytes, largest / 4)); });
}

static QImage reducedTo(int longest, const QImage &image)
{
    // scaled() may also enlarge, which boundedTo() undoes: with 2048, 4000x3000 becomes 2048x1536
    // and 100x50 stays. A 10000x2 strip would round to a height of 0 without expandedTo().
    const QSize smaller = image.size().scaled(longest, longest, Qt::KeepAspectRatio).expandedTo({1, 1});
    return resizeByArea(image, image.size().boundedTo(smaller));
}

static QByteArray writePixels(const QImage &image, const char *format, int quality)
{
    // Wraps the same pixels in a new image, which leaves behind texts and other details that
    // QImage would write into the file. The memory is borrowed, so the original has to live until
    // save() is done.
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

/// Whether it is transparent somewhere, or has no more colours than a pattern: as a JPEG, its cells would blur.
static bool needsPng(const QImage &image)
{
    constexpr qsizetype mostColors = 1000;
    QSet<QRgb> colors;
    for (int y = 0; y < image.height(); ++y) {
        // Expects 32 bits per pixel with alpha.
        const auto *row = reinterpret_cast<const QRgb *>(image.constScanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            if (qAlpha(row[x]) < 255)
                return true;
            // Collecting stops at 1001 colours, which is enough to know, but the search for
            // transparent pixels goes on. Skipping a repeat of the left neighbour saves lookups.
            if (colors.size() <= mostColors && (x == 0 || row[x] != row[x - 1]))
                colors += row[x];
        }
    }
    return colors.size() <= mostColors;
}

PickedImage photoToSend(const QByteArray &bytes, const QString &name)
{
    constexpr int longest = 2048;
    const QImage photo = reducedTo(longest, readPicture(bytes, QSize(longest, longest) / 4));
    // The ending has to follow the new format: "cat.heic" becomes "cat.jpg" or "cat.png".
    const QString baseName = splitFileExtension(name, {}).baseName;
    if (needsPng(photo))
        return {writePixels(photo, "png", 80), baseName + ".png"};
    return {writePixels(photo, "jpg", 88), baseName + ".jpg"};
}

PickedImage pictureToSend(const QByteArray &bytes, const QString &name)
{
    // So much is written within seconds.
    constexpr double mostPixels = 60e6;
    PictureFile file(bytes);
    const QSize size = file.reader.size();
    const int count = file.reader.imageCount();
    // An empty size would also lead to a division by zero below.
    if (count < 2 || size.isEmpty())
        return photoToSend(bytes, name);
    // The root spreads the reduction over both sides: 100 frames of 1000x1000 are 100 million
    // pixels, so the scale is 0.775 and each frame becomes 775x775.
    const double scale = std::min(1.0, std::sqrt(mostPixels / count / size.width() / size.height()));
    const QSize sent = (QSizeF(size) * scale).toSize().expandedTo({1, 1});
    GifWriter gif(sent, 1, file.reader.loopCount() != 0);
    // Read ahead of the loop, so that a file without a readable first frame is still tried as a
    // photo.
    QImage image = file.reader.read();
    if (image.isNull())
        return photoToSend(bytes, name);
    for (int number = 0; number < count && !image.isNull(); ++number) { // until the end, or damage
        // Milliseconds become the hundredths of a second that GIF counts in, 40 to 4. The delay
        // belongs to the frame read last, so it is asked for before the next read.
        gif.add(resizeByArea(image.convertToFormat(QImage::Format_ARGB32), sent), file.reader.nextImageDelay() / 10);
        image = file.reader.read();
    }
    return {gif.finish(), splitFileExtension(name, {}).baseName + ".gif"};
}
