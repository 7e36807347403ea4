#pragma once

#include "core/record/Enumeration.h"

/// The way to the server. Every start takes the domestic one.
ENUMERATION(AccessRoute, domestic, overseas)
