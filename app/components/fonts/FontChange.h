#pragma once

#include <functional>

/// Adds fonts to the program or removes them, whatever its windows draw meanwhile.
void changeFonts(const std::function<void()> &change);
