/*
 * Turns layers into the picture that the AI gets and, once a changed picture is back, restores the
 * cells that it left alone. withKeptCells draws the sent picture again through pictureForAi,
 * compares it with the result cell by cell and writes the old colours over the new pattern where
 * both agree. The sources must therefore be the layers as they were when they were sent.
 */
#include "KeptCells.h"

#include "canvas/view/TileComposer.h"
#include "editor/colors/PaletteEdits.h"
#include "editor/document/StoredLayers.h"
#include "patterns/document/UsedColors.h"

#include <QCryptographicHash>

/// Also those that the user has chosen although they are hidden.
static QList<EditorLayer> shown(QList<EditorLayer> layers)
{
    for (EditorLayer &layer : layers) {
        layer.isVisible = true;
        // Where being visible is not enough, the layer becomes opaque; one that is seen keeps its
        // own opacity.
        if (!layer.isSeen())
            layer.opacity = 1;
    }
    return layers;
}

QImage pictureForAi(QList<EditorLayer> layers, const QRect &canvas)
{
    return pictureOfLayers(shown(layers), canvas).convertToFormat(QImage::Format_ARGB32);
}

QString lookOf(const QList<EditorLayer> &layers, const QRect &canvas)
{
    // The layers are drawn as they stand, without shown(), so hiding one can change the text.
    const QImage picture = pictureOfLayers(layers, canvas);
    const QByteArrayView pixels(picture.constBits(), picture.sizeInBytes());
    return QString::fromLatin1(QCryptographicHash::hash(pixels, QCryptographicHash::Sha256).toHex());
}

static bool areAlike(QRgb color, QRgb other)
{
    // Up to 3 steps in a channel count as the same: 100 and 103 match, 100 and 104 do not.
    const auto isNear = [](int value, int wanted) { return std::abs(value - wanted) <= 3; };
    return isNear(qRed(color), qRed(other)) && isNear(qGreen(color), qGreen(other))
        && isNear(qBlue(color), qBlue(other)) && isNear(qAlpha(color), qAlpha(other));
}

PatternDocument withKeptCells(PatternDocument pattern, const QImage &changed, const QList<EditorLayer> &sources,
                              QList<PixelColor> colors)
{
    const QRect canvas(0, 0, pattern.width, pattern.height);
    // Cells can be compared one to one only at equal size; otherwise none are kept.
    if (changed.size() != canvas.size())
        return pattern;
    const QImage result = changed.convertToFormat(QImage::Format_ARGB32);
    const QImage sent = pictureForAi(sources, canvas);
    const QList<EditorLayer> layers = shown(sources);
    const std::vector<CellColor> seen = seenCells(layersToCompose(layers), canvas);
    EditorLayer kept;
    for (int y = 0; y < pattern.height; ++y) {
        for (int x = 0; x < pattern.width; ++x) {
            if (areAlike(result.pixel(x, y), sent.pixel(x, y)))
                kept.pixels.set(x, y, seen[size_t(y) * pattern.width + x]);
        }
    }
    LayerCells &cells = pattern.frames[0].layers[0].pixels;
    storedLayersOf({kept}, colors).constFirst().pixels.visit([&](int x, int y, const QString &code) {
        cells.set(x, y, code);
    });
    for (const PixelColor &color : std::as_const(pattern.colors))
        colors = withColor(colors, color);
    pattern.colors = colors;
    // Needs the final cells and the joined list of colours, so it comes last.
    pattern.colors = usedColorGroup(pattern);
    return pattern;
}
