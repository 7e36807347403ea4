/*
 * Compares two documents by size, then frame by frame and layer by layer in their order. Moving a
 * layer's offset or swapping two unlike layers therefore counts as a difference, while ids do not.
 */
#include "CompareDocuments.h"

static bool hasSameCells(const PatternLayer &first, const PatternLayer &second)
{
    return first.offsetX == second.offsetX && first.offsetY == second.offsetY && first.pixels == second.pixels;
}

bool documentDiffers(const PatternDocument &local, const PatternDocument &cloud)
{
    const auto hasSameLayers = [](const PatternFrame &first, const PatternFrame &second) {
        return std::ranges::equal(first.layers, second.layers, hasSameCells);
    };
    return local.width != cloud.width || local.height != cloud.height
        || !std::ranges::equal(local.frames, cloud.frames, hasSameLayers);
}
