#pragma once

#include "core/tasks/Progress.h"
#include "patterns/document/PatternDocument.h"

struct GifExportOptions {
    /// On a side of each cell.
    int pixelSize = 4;
    bool loop = true;
};

/// All frames of a document as a GIF; frames without layers are left out. Empty when there is none. Throws Failure when
/// the format has no such size. Slow: call it in the background.
QByteArray writeAnimation(const PatternDocument &document, const GifExportOptions &options,
                          const Progress &progress = {});
