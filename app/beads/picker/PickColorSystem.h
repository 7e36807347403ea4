#pragma once

#include "beads/systems/BeadBrand.h"

#include <QCoro/QCoroTask>

class Layers;

/// Lets the user choose a colour system. Nothing when he closes the sheet.
[[nodiscard]] QCoro::Task<std::optional<BeadSystemChoice>> pickColorSystem(Layers &layers);
