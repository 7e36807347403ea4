#pragma once

#include "core/record/Record.h"

class Preferences;

/// The server's words for how a picture is drawn. Those that are missing are left to it.
struct VoziruroStyle {
    Q_GADGET
    FIELD(std::optional<QString>, outline)
    FIELD(std::optional<QString>, shading)
    FIELD(std::optional<QString>, detail)
    FIELD(std::optional<QString>, view)

    bool operator==(const VoziruroStyle &) const = default;
};

/// How the AI workspace draws.
struct VoziruroSettings {
    Q_GADGET
    FIELD(VoziruroStyle, style)
    /// The preset that the style comes from; empty once the user has changed it.
    FIELD(QString, presetId, "default")
    FIELD(bool, noBackground)
    FIELD(double, textGuidanceScale, 8)
    FIELD(double, imageGuidanceScale, 8)
    /// How much of a photo stays, 0 to 999.
    FIELD(double, initImageStrength)

    bool operator==(const VoziruroSettings &) const = default;
};

/// The style, its preset and the background last longer than the program.
VoziruroSettings loadAiSettings(const Preferences &preferences);
void storeAiSettings(Preferences &preferences, const VoziruroSettings &settings);
