/*
 * Renders each frame that has layers, makes its painted cells opaque and hands it to a GifWriter,
 * which was told the pixel size at the start.
 */
#include "AnimationFile.h"

#include "conversion/picture/SeeThrough.h"
#include "patterns/gif/GifWriter.h"
#include "patterns/rendering/FramePicture.h"

#include <cmath>
#include <span>

/// Pixels of a GIF are there or not, so faint beads would vanish. They get the colour that they have on paper.
static QImage withoutFaintColors(QImage cells)
{
    for (int y = 0; y < cells.height(); ++y) {
        for (QRgb &cell : std::span(reinterpret_cast<QRgb *>(cells.scanLine(y)), size_t(cells.width()))) {
            // Cells with an alpha of 0 stay as they are, so holes remain see-through, while an
            // alpha of 1 is enough for full colour.
            if (qAlpha(cell) > 0)
                cell = onPaper(cell) | 0xFF000000;
        }
    }
    return cells;
}

QByteArray writeAnimation(const PatternDocument &document, const GifExportOptions &options, const Progress &progress)
{
    const QSize canvas(document.width, document.height);
    const auto hasLayers = [](const PatternFrame &frame) { return !frame.layers.isEmpty(); };
    const auto count = std::ranges::count_if(document.frames, hasLayers);
    if (count == 0)
        return {};

    // A single frame is a still picture, with no loop and a delay of 0.
    const bool moves = count > 1;
    GifWriter gif(canvas, options.pixelSize, moves && options.loop);
    int written = 0;
    for (const PatternFrame &frame : document.frames) {
        if (!hasLayers(frame))
            continue;
        // Reports the share before this frame: four frames give 0, 0.25, 0.5 and 0.75.
        progress.reach(written++ / double(count));
        // GIF counts delays in hundredths of a second, so 125 ms become 13.
        gif.add(withoutFaintColors(renderFrameImage(canvas, document.colors, frame.layers)),
                moves ? int(std::lround(frame.delayMs / 10.0)) : 0);
    }
    return gif.finish();
}
