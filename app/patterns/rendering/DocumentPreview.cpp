/*
 * Makes the small picture of a document, enlarged by a whole factor so that cells stay sharp
 * squares. The frames are put in their order and the first one is rendered, which also tells
 * whether the canvas has a possible size. A single frame or too large an animation ends as a PNG
 * of that first picture, anything else as a GIF of all frames.
 */
#include "DocumentPreview.h"

#include "core/pictures/PngFile.h"
#include "patterns/gif/GifWriter.h"
#include "patterns/rendering/FramePicture.h"

#include <QPainter>
#include <cmath>

// Paints onto an opaque white ground, so the frames of the GIF have no transparent pixels.
static QImage overWhite(const QImage &image)
{
    QImage opaque(image.size(), QImage::Format_ARGB32);
    opaque.fill(Qt::white);
    QPainter(&opaque).drawImage(0, 0, image);
    return opaque;
}

std::optional<QString> buildAnimatedPreview(const PatternDocument &document)
{
    constexpr int longerSide = 128;
    // Nobody waits for the GIF of a longer animation: it shows its first frame.
    constexpr qint64 mostPixels = 1 << 25;

    // Pointers into the document are sorted, so neither the document changes nor frames are
    // copied.
    QList<const PatternFrame *> frames;
    for (const PatternFrame &frame : document.frames)
        frames += &frame;
    std::ranges::stable_sort(frames, {}, &PatternFrame::order);
    if (frames.isEmpty() || (frames.size() == 1 && frames.first()->layers.isEmpty()))
        return std::nullopt;

    const QSize canvas(document.width, document.height);
    const QImage first = renderFrameImage(canvas, document.colors, frames.first()->layers);
    if (first.isNull())
        return std::nullopt;
    // A canvas of 50x30 gives 128 / 50 = 2, so a picture of 100x60. Above 128 the division gives
    // 0, and the clamp keeps the original size. The null check above has ruled out a side of 0.
    const int pixelSize = std::clamp(longerSide / std::max(canvas.width(), canvas.height()), 1, longerSide);
    // Counted in 64 bits. A canvas of 64x64 is doubled to 16384 pixels, so up to 2048 frames
    // become a GIF.
    const qint64 pixelsOfFrame = qint64(canvas.width()) * canvas.height() * pixelSize * pixelSize;
    if (frames.size() == 1 || pixelsOfFrame * frames.size() > mostPixels)
        return pngOf(first.scaled(first.size() * pixelSize)).toBase64();

    GifWriter gif(canvas, pixelSize);
    for (const PatternFrame *frame : frames) {
        const QImage picture = renderFrameImage(canvas, document.colors, frame->layers);
        // From milliseconds to hundredths of a second: 100 ms gives 10, and each frame stays
        // between 60 ms and 3 s.
        gif.add(overWhite(picture), std::clamp(int(std::lround(frame->delayMs / 10.0)), 6, 300));
    }
    return gif.finish().toBase64();
}
