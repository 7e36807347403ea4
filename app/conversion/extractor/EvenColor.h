#pragma once

#include "patterns/colors/Lab.h"

/// A colour in a space that is even to the eye: the plain distance of two colours there, cie76, is about what the slow
/// ciede2000 says of them.
Lab evenColor(QRgb color);

/// How strong a colour from there is: 0 for a grey.
inline double chromaOf(const Lab &even) { return std::sqrt(even.a * even.a + even.b * even.b); }
