#pragma once

#include "components/shortcuts/KeyBinding.h"

/// A key as the system names it, for keys that work wherever the user is.
struct SystemKey {
    /// The virtual-key code of Windows; 0 is no key.
    int code = 0;
    Qt::KeyboardModifiers modifiers;

    bool operator==(const SystemKey &) const = default;
};

/// Nothing for a key that the system cannot have.
std::optional<SystemKey> systemKey(const KeyBinding &binding);
