#pragma once

#include "coloring/records/ColoringRecord.h"

struct ArtworkSummary;

/// That of a work which nobody has begun here.
ColoringRecord recordOf(const ArtworkSummary &work);
