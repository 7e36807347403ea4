/*
 * Turns layers into one result in two ways: as an image with mixed colours, or as cells that keep
 * their codes. Both walk the visible layers from the lowest to the highest and look up a colour
 * for each cell number, with the layer's opacity already in its alpha. They differ in
 * half-transparent cells: the image blends them, while the flattened cells let the upper one
 * replace the lower.
 */
#include "FramePicture.h"

#include "patterns/colors/HexColor.h"

#include <cmath>

// The pointers lead into the given list, which must outlive them and stay unchanged.
QList<const PatternLayer *> visibleLayers(const QList<PatternLayer> &layers)
{
    QList<const PatternLayer *> visible;
    for (const PatternLayer &layer : layers) {
        if (layer.isVisible && layer.opacity > 0)
            visible += &layer;
    }
    // Layers of equal zIndex keep their order in the list, so the later one lies on top.
    std::ranges::stable_sort(visible, {}, &PatternLayer::zIndex);
    return visible;
}

static int toByte(double value) { return int(std::lround(std::clamp(value, 0.0, 255.0))); }

/// One colour over another, neither premultiplied.
static QRgb blendStraight(QRgb above, QRgb below)
{
    // The lower colour counts only as far as the upper lets it through. Red with alpha 128 over
    // opaque blue gives shares of 0.502 and 0.498, so red 128, blue 127 and alpha 255. The shares
    // must not both be 0, as their sum is the divisor.
    const double a = qAlpha(above) / 255.0;
    const double b = qAlpha(below) / 255.0 * (1 - a);
    const auto channel = [&](int from, int over) { return toByte((from * a + over * b) / (a + b)); };
    return qRgba(channel(qRed(above), qRed(below)), channel(qGreen(above), qGreen(below)),
                 channel(qBlue(above), qBlue(below)), toByte((a + b) * 255));
}

/// The colour of each number of the layer, as it lies over what is below.
static QList<QRgb> colorsOf(const PatternLayer &layer, const QHash<QString, QRgb> &palette)
{
    // Number 0 belongs to no text and stays transparent. The texts follow from 1.
    QList<QRgb> colors{0};
    for (const QString &value : layer.pixels.texts()) {
        const QRgb color = colorOfCell(value, palette);
        // Only the alpha is replaced: 255 at an opacity of 0.5 becomes 128.
        colors += (color & 0xFFFFFF) | uint(toByte(qAlpha(color) * layer.opacity)) << 24;
    }
    return colors;
}

QImage renderFrameImage(QSize canvas, const QList<PixelColor> &palette, const QList<PatternLayer> &layers)
{
    // Checked before the image is created, so that a wild size takes no memory.
    if (canvas.isEmpty() || std::max(canvas.width(), canvas.height()) > PatternDocument::largestSide)
        return {};
    const QHash<QString, QRgb> colorOfCode = colorsByCode(palette);

    QImage image(canvas, QImage::Format_ARGB32);
    image.fill(Qt::transparent);
    for (const PatternLayer *layer : visibleLayers(layers)) {
        const QList<QRgb> colors = colorsOf(*layer, colorOfCode);
        layer->pixels.numbers().visit([&](int x, int y, LayerCells::Number number) {
            const QPoint place(x + layer->offsetX, y + layer->offsetY);
            const QRgb color = colors[number];
            // Offsets can push cells off the canvas, and writing into a scan line has no check of
            // its own.
            if (qAlpha(color) == 0 || !image.rect().contains(place))
                return;
            QRgb &pixel = reinterpret_cast<QRgb *>(image.scanLine(place.y()))[place.x()];
            // An opaque colour or an empty ground needs no mixing. This also spares most of the
            // arithmetic where nothing shines through.
            pixel = qAlpha(color) == 255 || qAlpha(pixel) == 0 ? color : blendStraight(color, pixel);
        });
    }
    return image;
}

QImage renderFirstFrame(const PatternDocument &document)
{
    // Without frames, value(0) gives a default frame, so the canvas stays transparent.
    return renderFrameImage({document.width, document.height}, document.colors, document.frames.value(0).layers);
}

LayerCells flatten(const QList<PixelColor> &palette, const QList<PatternLayer> &layers)
{
    const QHash<QString, QRgb> colorOfCode = colorsByCode(palette);
    LayerCells flat;
    for (const PatternLayer *layer : visibleLayers(layers)) {
        const QList<QRgb> colors = colorsOf(*layer, colorOfCode);
        // Translates the numbers of this layer to those of the flat cells, since each set numbers
        // its texts for itself.
        QList<LayerCells::Number> numbers{0};
        for (const QString &value : layer->pixels.texts())
            numbers += flat.numberOf(value);
        layer->pixels.numbers().visit([&](int x, int y, LayerCells::Number number) {
            // Later layers lie higher and overwrite. A fully transparent cell must not, or it
            // would hide the one below.
            if (qAlpha(colors[number]) > 0)
                flat.editNumbers().set(x + layer->offsetX, y + layer->offsetY, numbers[number]);
        });
    }
    return flat;
}

LayerCells flattenFirstFrame(const PatternDocument &document)
{
    return flatten(document.colors, document.frames.value(0).layers);
}
