#pragma once

#include "patterns/document/PatternDocument.h"

/// Whether two versions show something else: another size, or other cells. Names, visibility and colours do not count.
bool documentDiffers(const PatternDocument &local, const PatternDocument &cloud);
