/*
 * Feeds encoded pictures to the reader and checks what comes out: size, upright position, colours
 * and alpha, or the text key of the failure. Most inputs are made on the spot by encoding an image
 * that is red on the left and blue on the right, so that two opposite corners reveal a wrong turn.
 * Damaged and oversized files come from patching the bytes of good ones at the places where their
 * formats keep the size.
 */
#include "conversion/picture/PictureReader.h"

#include "core/failure/Failure.h"
#include "support/PhonePhoto.h"
#include "support/Warnings.h"

#include <QBuffer>
#include <QColorSpace>
#include <gtest/gtest.h>

static QByteArray encode(const QImage &image, const char *format)
{
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    image.save(&file, format, 100);
    return file.data();
}

/// Red on the left, blue on the right.
static QImage twoColors(QSize size, QImage::Format format = QImage::Format_RGB32)
{
    QImage image(size, QImage::Format_ARGB32);
    image.fill(Qt::red);
    for (int y = 0; y < size.height(); ++y) {
        for (int x = size.width() / 2; x < size.width(); ++x)
            image.setPixelColor(x, y, Qt::blue);
    }
    return image.convertedTo(format);
}

/// A photo that was taken with the camera turned to the right.
static QByteArray turnedPhoto(QSize size)
{
    // An Exif segment with a single entry, the orientation 6: turn clockwise by a quarter to see
    // it upright. It goes in after the two bytes that start a JPEG, and its length of 0x22 counts
    // all bytes after the marker.
    const QByteArray orientation = QByteArray::fromHex("ffe1 0022 457869660000 4d4d002a00000008 0001 0112 0003 00000001"
                                                       "00060000 00000000");
    return encode(twoColors(size), "jpg").insert(2, orientation);
}

// Lossy formats shift colours a little, so each channel may be off by up to 8, but alpha has to
// match exactly.
static bool isNear(QRgb color, QRgb wanted)
{
    return std::abs(qRed(color) - qRed(wanted)) < 9 && std::abs(qGreen(color) - qGreen(wanted)) < 9
        && std::abs(qBlue(color) - qBlue(wanted)) < 9 && qAlpha(color) == qAlpha(wanted);
}

TEST(PictureReader, ReadsEveryKindAsUprightColorsWithAlpha)
{
    const QByteArray cmykPhoto = QByteArray::fromBase64(
        "/9j/7gAOQWRvYmUAZAAAAAAC/9sAQwANCQoLCggNCwoLDg4NDxMgFRMSEhMnHB4XIC4pMTAuKS0sMzpKPjM2RjcsLUBXQUZMTlJTUjI+WmFa"
        "UGBKUVJP/9sAQwEODg4TERMmFRUmTzUtNU9PT09PT09PT09PT09PT09PT09PT09PT09PT09PT09PT09PT09PT09PT09PT09PT09P/8AAFAgA"
        "CAAIBAEiAAIRAQMRAQQiAP/EABYAAQEBAAAAAAAAAAAAAAAAAAAFB//EABQQAQAAAAAAAAAAAAAAAAAAAAD/xAAVAQEBAAAAAAAAAAAAAAAA"
        "AAAFB//EABQRAQAAAAAAAAAAAAAAAAAAAAD/2gAOBAEAAhEDEQQAAD8AvgGU2acA/9k=");
    const QByteArray redThenBlueAnimation = QByteArray::fromBase64(
        "R0lGODlhAgABAPAAAP8AAAAAACH5BAAAAAAAIf8LTkVUU0NBUEUyLjADAQAAACwAAAAAAgABAAACAgQKACH5BAAAAAAALAAAAAACAAEAgAAA"
        "/wAAAAICBAoAOw==");
    QImage clear(6, 4, QImage::Format_ARGB32);
    clear.fill(qRgba(255, 0, 0, 64));

    // Turned clockwise, the left side comes to the top, so the turned photo is still red at its
    // first pixel and blue at its last, with width and height swapped.
    const struct {
        const char *name;
        QByteArray bytes;
        QSize size;
        QRgb first, last;
    } pictures[] = {
        {"photo", encode(twoColors({32, 16}), "jpg"), {32, 16}, 0xFFFF0000, 0xFF0000FF},
        {"turned photo", turnedPhoto({32, 16}), {16, 32}, 0xFFFF0000, 0xFF0000FF},
        {"CMYK photo", cmykPhoto, {8, 8}, 0xFFFF0000, 0xFFFF0000},
        {"animation", redThenBlueAnimation, {2, 1}, 0xFFFF0000, 0xFFFF0000},
        {"transparent", encode(clear, "png"), {6, 4}, 0x40FF0000, 0x40FF0000},
        {"16 bits", encode(twoColors({6, 4}, QImage::Format_RGBA64), "png"), {6, 4}, 0xFFFF0000, 0xFF0000FF},
        {"WebP", encode(twoColors({32, 16}), "webp"), {32, 16}, 0xFFFF0000, 0xFF0000FF},
        {"HEIC", phonePhoto(), {8, 16}, 0xFFDC3C32, 0xFF285AC8},
    };
    for (const auto &[name, bytes, size, first, last] : pictures) {
        SCOPED_TRACE(name);
        const QImage picture = readPicture(bytes);
        EXPECT_EQ(picture.format(), QImage::Format_ARGB32);
        EXPECT_EQ(pictureSize(bytes), size);
        // This has to stop the test on a mismatch, because the pixels below are looked up by the
        // expected size.
        ASSERT_EQ(picture.size(), size);
        EXPECT_PRED2(isNear, picture.pixel(0, 0), first);
        EXPECT_PRED2(isNear, picture.pixel(size.width() - 1, size.height() - 1), last);
    }
}

TEST(PictureReader, ColorsLookTheSameWhateverTheirColorSpace)
{
    for (const char *format : {"png", "jpg"}) {
        QImage phone = twoColors({32, 16});
        phone.fill(qRgb(220, 60, 50));
        // Setting the colour space only labels the numbers, whereas converting changes them so
        // that the colour looks the same. The assertion below makes sure that they did change, or
        // a reader that ignores the profile would pass.
        phone.setColorSpace(QColorSpace::SRgb);
        phone.convertToColorSpace(QColorSpace::DisplayP3);
        ASSERT_NE(qRed(phone.pixel(0, 0)), 220);
        EXPECT_PRED2(isNear, readPicture(encode(phone, format)).pixel(9, 9), qRgb(220, 60, 50)) << format;
    }
}

// Packed, a thousand texts of 8 MB fit into a small file.
TEST(PictureReader, HoldsNoTextsOfAPicture)
{
    QImage image = twoColors({6, 4});
    image.setText("Comment", QString(2000, 'a')); // long enough to be packed
    const QByteArray png = encode(image, "png");
    // Shows that the text is really in the file and that a plain Qt reader finds it, so its
    // absence below is the work of readPicture.
    ASSERT_EQ(QImage::fromData(png).textKeys(), QStringList("Comment"));
    const QImage picture = readPicture(png);
    EXPECT_EQ(picture.textKeys(), QStringList());
    EXPECT_EQ(picture.pixel(5, 3), 0xFF0000FF);
}

TEST(PictureReader, SaysWhyAPictureCannotBeRead)
{
    const QByteArray png = encode(twoColors({64, 64}), "png");
    // These say that they are 8,000 pixels wide and high, 33,000,000 wide and 1 high, and 60,000 wide and high.
    QByteArray hugeImage = encode(twoColors({64, 64}), "bmp");
    QByteArray longImage = hugeImage;
    // A BMP keeps its width and height at byte 18, each in four bytes with the lowest first:
    // 401f0000 is 0x1F40 = 8,000.
    hugeImage.replace(18, 8, QByteArray::fromHex("401f0000 401f0000"));
    longImage.replace(18, 8, QByteArray::fromHex("408af701 01000000"));
    QByteArray hugePhoto = encode(twoColors({64, 64}), "jpg");
    // After the frame marker come two bytes of length and one of precision, then height and width
    // in two bytes each, highest first: 0xEA60 = 60,000.
    hugePhoto.replace(hugePhoto.indexOf("\xFF\xC0") + 5, 4, QByteArray::fromHex("ea60 ea60"));
    QByteArray endlessPhoto = encode(twoColors({64, 64}), "jpg");
    // The picture data from the start of the scan up to the end mark, which is two bytes long.
    // Repeated 200 times before that mark, it makes a small file with very much to decode.
    const QByteArray scan = endlessPhoto.mid(endlessPhoto.indexOf("\xFF\xDA")).chopped(2);
    endlessPhoto.insert(endlessPhoto.size() - 2, scan.repeated(200));
    // 16,000 pixels wide and high, of which 8 by 8 are shown.
    QByteArray croppedPhoto = phonePhoto();
    // The size follows four bytes of name and four of version and flags: 0x3E80 = 16,000.
    croppedPhoto.replace(croppedPhoto.lastIndexOf("ispe") + 8, 8, QByteArray::fromHex("00003e80 00003e80"));
    // The new box is as long as the old one, 4 + 4 * 8 = 36 bytes, so the lengths and offsets in
    // the rest of the file still hold.
    croppedPhoto.replace(croppedPhoto.indexOf("colr"), 36,
                         "clap" + QByteArray::fromHex("00000008 00000001").repeated(2)
                             + QByteArray::fromHex("00000000 00000001").repeated(2));

    // It says that it is 16,384 pixels wide and 8 high, and holds a square.
    const QByteArray narrowPhoto = QByteArray::fromBase64(
        "AAAAGGZ0eXBoZWljAAAAAG1pZjFoZWljAAABL21ldGEAAAAAAAAAIWhkbHIAAAAAAAAAAHBpY3QAAAAAAAAAAAAAAAAAAAAADnBpdG0AAAAA"
        "AAEAAAAeaWxvYwAAAABEAAABAAEAAAABAAABTwAAABgAAAAjaWluZgAAAAAAAQAAABVpbmZlAgAAAAABAABodmMxAAAAALNpcHJwAAAAlmlw"
        "Y28AAAB6aHZjQwEDcAAAAAAAAAAAAB7wAPz9+PgAAA8DIAABABhAAQwB//8DcAAAAwCQAAADAAADAB66AkAhAAEALkIBAQNwAAADAJAAAAMA"
        "AAMAHqAAIACAAQAFluqumubgQEDAgAAAAwCAAAADAIQiAAEABkQBwXPBiQAAABRpc3BlAAAAAAAAQAAAAAAIAAAAFWlwbWEAAAAAAAAAAQAB"
        "AoGCAAAAIG1kYXQAAAAUKAGvBjIaumWAXUOIm67///kq+y8=");

    const struct {
        QByteArray file;
        const char *textKey;
    } cases[] = {
        {{}, "convertErrDecode"},
        {"no picture", "convertErrDecode"},
        {png.first(png.size() / 2), "convertErrDecode"},
        {encode(twoColors({64, 64}), "tiff"), "convertErrDecode"}, // nobody offers it
        {QByteArray::fromHex("0000001c 66747970 68656963 00000000 6d696631"), "imageHeicUnreadable"},
        {"<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'/>", "convertErrDecode"},
        {hugeImage, "convertErrTooLarge"},
        {longImage, "convertErrTooLarge"},
        {hugePhoto, "convertErrTooLarge"},
        {endlessPhoto, "convertErrDecode"},
        {croppedPhoto, "convertErrTooLarge"},
        {narrowPhoto, "convertErrTooLarge"},
    };
    for (const auto &[file, textKey] : cases) {
        try {
            readPicture(file);
            // The minimum keeps first() within files that are shorter than ten bytes, such as the
            // empty one.
            ADD_FAILURE() << "was read: " << file.first(std::min<qsizetype>(file.size(), 10)).toStdString();
        } catch (const Failure &failure) {
            EXPECT_EQ(failure.textKey(), textKey);
        }
    }
}

TEST(PictureReader, ShowsWhatIsThereOfACutPhoto)
{
    const QByteArray photo = encode(twoColors({256, 256}), "jpg");
    const ExpectedWarning warning("premature end");
    // Reads the first bytes of the photo, makes sure that its beginning is still shown, and tells
    // whether it counts as cut off.
    const auto isCutAt = [&](qsizetype size) {
        const QImage picture = readPicture(photo.first(size));
        EXPECT_PRED2(isNear, picture.pixel(0, 0), 0xFFFF0000);
        return isCutOff(photo.first(size), picture);
    };
    EXPECT_TRUE(isCutAt(photo.size() / 2));
    EXPECT_TRUE(isCutAt(photo.size() * 9 / 10));
    EXPECT_FALSE(isCutAt(photo.size() - 2)); // only the mark at its end is missing
    EXPECT_FALSE(isCutAt(photo.size()));
}

TEST(PictureReader, ReducesALargePhotoOnlyAsFarAsItIsNotNeeded)
{
    const QByteArray photo = turnedPhoto({805, 401});
    // Upright the photo is 401 by 805. Half of that, 200 by 402, is still four times the 50 by 100
    // asked for.
    EXPECT_EQ(readPicture(photo, {50, 100}).size(), QSize(200, 402));
    // Here half the width would be only twice the 100 asked for, so the photo stays whole.
    EXPECT_EQ(readPicture(photo, {100, 50}).size(), QSize(401, 805));
    EXPECT_PRED2(isNear, readPicture(photo, {12, 25}).pixel(25, 10), 0xFFFF0000);
}

TEST(PictureReader, ReadsAVeryLargePhotoAtHalfItsSize)
{
    QImage image(8000, 6000, QImage::Format_RGB32);
    image.fill(Qt::red);
    const QImage picture = readPicture(encode(image, "jpg"));
    // No size was asked for, so the halving comes from the 48 million pixels of the photo alone.
    EXPECT_EQ(picture.size(), QSize(4000, 3000));
    EXPECT_PRED2(isNear, picture.pixel(3999, 2999), 0xFFFF0000);
}
