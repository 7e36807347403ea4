#include "AnimationFile.h"

#include "patterns/gif/GifWriter.h"
#include "patterns/rendering/FramePicture.h"

#include <cmath>

QByteArray writeAnimation(const PatternDocument &document, const GifExportOptions &options,
                          const WorkProgress &progress)
{
    const QSize canvas(document.width, document.height);
    const auto hasLayers = [](const PatternFrame &frame) { return !frame.layers.isEmpty(); };
    const auto count = std::ranges::count_if(document.frames, hasLayers);
    if (count == 0)
        return {};

    const bool moves = count > 1;
    GifWriter gif(canvas, options.pixelSize, moves && options.loop);
    int written = 0;
    for (const PatternFrame &frame : document.frames) {
        if (!hasLayers(frame))
            continue;
        progress.reach(written++ / double(count));
        gif.add(renderFrameImage(canvas, document.colors, frame.layers),
                moves ? int(std::lround(frame.delayMs / 10.0)) : 0);
    }
    return gif.finish();
}
