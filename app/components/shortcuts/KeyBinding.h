#pragma once

#include "core/record/Record.h"

class QKeyEvent;

/// A key, with the modifiers that must be held exactly so.
struct KeyBinding {
    Q_GADGET
    /// What the key types, in lower case, or 0x100000000 and more for a key that types nothing. None is 0.
    FIELD(qint64, keyId)
    FIELD(bool, ctrl)
    FIELD(bool, shift)
    FIELD(bool, alt)
    FIELD(bool, meta)
    FIELD(bool, enabled, true)

    bool operator==(const KeyBinding &) const = default;

    /// What the user presses, or no key for a modifier alone.
    static KeyBinding pressedIn(const QKeyEvent &event);
    /// As it stands in menus: "Ctrl + Shift + S". Empty for no key.
    QString text() const;
};
