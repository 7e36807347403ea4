#pragma once

#include "components/theme/ColorScheme.h"

/// The colours of all that belongs to the AI: `scheme: AiColors`.
class AiColors : public ColorScheme {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

    STEADY_SCHEME_COLOR(cardBackground, 0xFF0D1120)
    STEADY_SCHEME_COLOR(panelBackground, 0xFF1E2740)
    STEADY_SCHEME_COLOR(border, 0xFF2B3554)
    STEADY_SCHEME_COLOR(cardShadow, 0x66000000)

    STEADY_SCHEME_COLOR(textPrimary, 0xFFECEFF9)
    STEADY_SCHEME_COLOR(textSecondary, 0xFF98A2C0)
    STEADY_SCHEME_COLOR(accent, 0xFF7C5CFF)
    STEADY_SCHEME_COLOR(accentSoft, 0xFF2C2B5E)
    STEADY_SCHEME_COLOR(textOnAccent, 0xFFFFFFFF)
    STEADY_SCHEME_COLOR(danger, 0xFFFF5D6C)
    /// As a text, where the accent itself could not be read.
    STEADY_COLOR(accentText, 0xFFAD99FF)
    /// Where a gradient that begins with the accent ends.
    STEADY_COLOR(accentEnd, 0xFF2A72D6)
    STEADY_COLOR(positive, 0xFF37E0C8)

public:
    using ColorScheme::ColorScheme;
};
