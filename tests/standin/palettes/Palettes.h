#pragma once

#include "standin/server/PathServer.h"

namespace standin {

/// Palettes that people share: 1 has three colours, the others are missing.
class Palettes {
public:
    explicit Palettes(PathServer &server);
};

} // namespace standin
