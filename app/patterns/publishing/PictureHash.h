#pragma once

#include "patterns/document/PatternDocument.h"

/// Tells a pattern from all others by what it shows, in whatever way its project was written.
QString pictureHash(const PatternDocument &document);
