#pragma once

#include "components/theme/ColorScheme.h"

/// The colours of what measures and sets around a canvas. They are neutral and the same in either theme, as beads are
/// judged beside them. The kit takes them in place of those of the theme: `scheme: WorkspaceColors`.
class WorkspaceColors : public ColorScheme {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

    // Surfaces: what lies behind the canvas; strips, menus, sheets and dialogs beside it; rulers; fields and previews;
    // and what is set into any of them.
    STEADY_COLOR(pageBackground, 0xFF3A3A3A)
    STEADY_SCHEME_COLOR(cardBackground, 0xFF2E2E2E)
    STEADY_COLOR(edge, 0xFF2A2A2A)
    STEADY_COLOR(depth, 0xFF151515)
    STEADY_SCHEME_COLOR(panelBackground, 0x12FFFFFF)
    STEADY_SCHEME_COLOR(border, 0xFF666666)
    STEADY_COLOR(line, 0xFF555555)
    STEADY_SCHEME_COLOR(cardShadow, 0x66000000)

    // Texts and symbols. What is not chosen rests.
    STEADY_SCHEME_COLOR(textPrimary, 0xFFEEEEEE)
    STEADY_SCHEME_COLOR(textSecondary, 0xFFC1C1C1)
    STEADY_COLOR(textResting, 0xFF9F9F9F)
    STEADY_SCHEME_COLOR(accent, 0xFF4FC3F7)
    STEADY_SCHEME_COLOR(accentSoft, 0x334FC3F7)
    STEADY_COLOR(confirm, 0xFF80CBC4)
    STEADY_COLOR(warning, 0xFFFFB74D)
    STEADY_SCHEME_COLOR(danger, 0xFFFF5D6C)
    STEADY_SCHEME_COLOR(textOnAccent, 0xFF1B1F1F)

public:
    using ColorScheme::ColorScheme;

    /// A text in the colour of a tool, half white: the colour itself could not be read on its own chip.
    Q_INVOKABLE QColor inkOf(const QColor &tone) const
    {
        return {(tone.red() + 255) / 2, (tone.green() + 255) / 2, (tone.blue() + 255) / 2};
    }
};
