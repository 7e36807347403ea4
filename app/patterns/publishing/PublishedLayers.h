#pragma once

#include "patterns/document/PatternDocument.h"

/// What becomes of the layers of a document that is published.
struct PublishedLayers {
    /// Nothing but one layer in each frame, which shows what is seen.
    bool areMerged = false;
    QString mergedName{};
    /// No layer is moved against the canvas any more. Merged ones never are.
    bool haveNoOffsets = false;
};

/// The document without the cells that lie outside of its canvas.
PatternDocument normalizeLayersForPublish(PatternDocument document, const PublishedLayers &layers);
