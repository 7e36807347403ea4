#pragma once

#include "patterns/document/PatternDocument.h"

/// The picture that lists show of a document, in base64: a PNG, or a GIF when it is animated. Nothing for a document
/// without frames, or without layers in its only frame.
std::optional<QString> buildAnimatedPreview(const PatternDocument &document);
