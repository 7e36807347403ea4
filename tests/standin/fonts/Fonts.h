#pragma once

#include "standin/server/PathServer.h"

namespace standin {

/// Fonts for texts on the canvas: one that is fine, one whose file is no font and one whose file is missing.
class Fonts {
public:
    explicit Fonts(PathServer &server);
};

} // namespace standin
