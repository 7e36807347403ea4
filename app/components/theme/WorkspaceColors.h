#pragma once

#include "components/theme/ColorScheme.h"

#define WORKSPACE_COLOR(name, color)                                                                                   \
    Q_PROPERTY(QColor name READ name CONSTANT)                                                                         \
public:                                                                                                                \
    QColor name() const { return QColor::fromRgba(color); }

/// One that every ColorScheme has.
#define SCHEME_COLOR_OF_WORKSPACE(name, color)                                                                         \
public:                                                                                                                \
    QColor name() const override { return QColor::fromRgba(color); }

/// The colours of what measures and sets around a canvas. They are neutral and the same in either theme, as beads are
/// judged beside them. The kit takes them in place of those of the theme: `scheme: WorkspaceColors`.
class WorkspaceColors : public ColorScheme {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

    // Surfaces: what lies behind the canvas; strips, menus, sheets and dialogs beside it; rulers; fields and previews;
    // and what is set into any of them.
    WORKSPACE_COLOR(pageBackground, 0xFF3A3A3A)
    SCHEME_COLOR_OF_WORKSPACE(cardBackground, 0xFF2E2E2E)
    WORKSPACE_COLOR(edge, 0xFF2A2A2A)
    WORKSPACE_COLOR(depth, 0xFF151515)
    SCHEME_COLOR_OF_WORKSPACE(panelBackground, 0x12FFFFFF)
    SCHEME_COLOR_OF_WORKSPACE(border, 0xFF666666)
    WORKSPACE_COLOR(line, 0xFF555555)
    SCHEME_COLOR_OF_WORKSPACE(cardShadow, 0x66000000)

    // Texts and symbols. What is not chosen rests.
    SCHEME_COLOR_OF_WORKSPACE(textPrimary, 0xFFEEEEEE)
    SCHEME_COLOR_OF_WORKSPACE(textSecondary, 0xFFC1C1C1)
    WORKSPACE_COLOR(textResting, 0xFF9F9F9F)
    SCHEME_COLOR_OF_WORKSPACE(accent, 0xFF4FC3F7)
    SCHEME_COLOR_OF_WORKSPACE(accentSoft, 0x334FC3F7)
    WORKSPACE_COLOR(confirm, 0xFF80CBC4)
    WORKSPACE_COLOR(warning, 0xFFFFB74D)
    SCHEME_COLOR_OF_WORKSPACE(danger, 0xFFFF5D6C)
    SCHEME_COLOR_OF_WORKSPACE(textOnAccent, 0xFF1B1F1F)

public:
    using ColorScheme::ColorScheme;

    /// A text in the colour of a tool, half white: the colour itself could not be read on its own chip.
    Q_INVOKABLE QColor inkOf(const QColor &tone) const
    {
        return {(tone.red() + 255) / 2, (tone.green() + 255) / 2, (tone.blue() + 255) / 2};
    }
};
