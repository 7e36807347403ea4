#pragma once

#include "core/record/Record.h"

/// A setting of the service. Whatever it is, it travels as a text.
struct ConfigEntry {
    Q_GADGET
    FIELD_FROM("config_key", QString, key)
    FIELD_FROM("config_value", QString, value)
    FIELD_FROM("config_desc", QString, description)

    bool operator==(const ConfigEntry &) const = default;
};
