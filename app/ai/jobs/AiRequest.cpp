/*
 * Turns each kind of wish into an AiRequest: the path on the server, the JSON body, and the size
 * and kind that the note of the job keeps. Pictures travel inside the body as base64 text, and
 * values that were not given are left out of it. None of the requestFor functions sets a wish
 * text, so noteFor tells such requests apart by their body, which has to come out the same for the
 * same input.
 */
#include "AiRequest.h"

#include "api/address/ApiPath.h"
#include "core/pictures/PngFile.h"
#include "patterns/colors/HexColor.h"

#include <cmath>

static QString base64(const QByteArray &bytes) { return QString::fromLatin1(bytes.toBase64()); }

/// A small picture of some colours, or nothing without any.
static QByteArray swatchesOf(const QList<PixelColor> &palette)
{
    constexpr int mostSwatches = 256;
    QList<QRgb> colors;
    for (const PixelColor &entry : palette) {
        const auto color = parseHexColor(entry.color);
        // The alpha is made full before the comparison, so two colours that differ only in alpha
        // count once. Unreadable ones are skipped.
        if (color && colors.size() < mostSwatches && !colors.contains(*color | 0xFF000000))
            colors += *color | 0xFF000000;
    }
    if (colors.isEmpty())
        return {};
    // Nearly a square: 5 colours get 3 columns and (5 + 3 - 1) / 3 = 2 rows, and the sixth pixel
    // stays transparent.
    const int columns = int(std::ceil(std::sqrt(colors.size())));
    QImage image(columns, int(colors.size() + columns - 1) / columns, QImage::Format_ARGB32);
    image.fill(Qt::transparent);
    for (int place = 0; place < colors.size(); ++place)
        image.setPixel(place % columns, place / columns, colors[place]);
    return pngOf(image);
}

AiRequest requestFor(const TextToPixel &wanted)
{
    // The style comes first, so the values below win if it has a field of the same name.
    QJsonObject body = writeRecord(wanted.style);
    body["description"] = wanted.description;
    body["width"] = wanted.size.width();
    body["height"] = wanted.size.height();
    body["textGuidanceScale"] = wanted.textGuidanceScale;
    if (wanted.noBackground)
        body["noBackground"] = true;
    if (const QByteArray colors = swatchesOf(wanted.colors); !colors.isEmpty())
        body["colorImageBase64"] = base64(colors);
    return {.path = ApiPath::voziruroTextToPixel, .body = body, .size = wanted.size, .kind = 1};
}

AiRequest requestFor(const ImageToPixel &wanted)
{
    QJsonObject body{{"imageBase64", base64(wanted.image)},       {"sourceWidth", wanted.imageSize.width()},
                     {"sourceHeight", wanted.imageSize.height()}, {"outputWidth", wanted.size.width()},
                     {"outputHeight", wanted.size.height()},      {"imageFormat", "png"}};
    if (wanted.textGuidanceScale)
        body["textGuidanceScale"] = *wanted.textGuidanceScale;
    if (wanted.initImageStrength)
        body["initImageStrength"] = *wanted.initImageStrength;
    // An isPro of false is sent; only an unset one is left out.
    if (wanted.isPro)
        body["isPro"] = *wanted.isPro;
    if (wanted.isPro == true) {
        body["proModel"] = "gpt-image-2.5-flare";
        body["proTheme"] = wanted.proTheme;
    }
    return {.path = ApiPath::voziruroImageToPixel, .body = body, .size = wanted.size, .kind = 2};
}

QImage cutToShape(const QImage &photo, QSize wanted)
{
    // The largest rectangle of the wanted shape that fits: for 64x64 from a photo of 400x300 it is
    // 300x300, moved to x = 50. Very flat shapes could round to a side of 0, hence at least one
    // pixel.
    QRect cut({0, 0}, wanted.scaled(photo.size(), Qt::KeepAspectRatio).expandedTo({1, 1}));
    cut.moveCenter(photo.rect().center());
    return photo.copy(cut);
}

AiRequest requestFor(const PixelTransform &wanted)
{
    QJsonObject body{{"action", wanted.action},
                     {"sourceImageBase64", base64(wanted.image)},
                     {"width", wanted.size.width()},
                     {"height", wanted.size.height()}};
    if (!wanted.description.isEmpty())
        body["description"] = wanted.description;
    if (!wanted.mask.isEmpty())
        body["maskBase64"] = base64(wanted.mask);
    if (wanted.numColors > 0)
        body["numColors"] = wanted.numColors;
    // The kind stays 0, which means unknown.
    return {.path = ApiPath::voziruroTransform, .body = body, .size = wanted.size};
}
