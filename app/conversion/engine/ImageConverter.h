#pragma once

#include "conversion/ImageConvertResult.h"
#include "conversion/engine/ImageConvertRequest.h"
#include "core/tasks/Progress.h"

/// Turns a picture into a pattern whose colours come from the picture itself and are called P01, P02, … The same
/// request always gives the same pattern. Takes long: run it with inBackground. Throws a Failure.
ImageConvertResult convertImageToPattern(const ImageConvertRequest &request, const Progress &progress = {});
