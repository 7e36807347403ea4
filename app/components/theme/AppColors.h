#pragma once

#include "components/theme/ColorScheme.h"
#include "components/theme/Theme.h"

/// One line per colour role: its value in the light and in the dark theme.
#define THEME_COLOR(name, light, dark)                                                                                 \
    Q_PROPERTY(QColor name READ name NOTIFY changed)                                                                   \
public:                                                                                                                \
    QColor name() const { return m_theme.blend(light, dark); }

/// One that a ColorScheme has, too.
#define SCHEME_COLOR_OF_THEME(name, light, dark)                                                                       \
public:                                                                                                                \
    QColor name() const override { return m_theme.blend(light, dark); }

/// The colours of every page, menu, sheet and dialog. Every text can be read on every surface.
class AppColors : public ColorScheme {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(AppColors)

    // Surfaces: what lies behind everything; what lies on it, such as cards, menus, sheets and dialogs; what lies on
    // paper, see Ground; and what is set into any of them, such as fields and tracks. That shows what lies below, so
    // that it differs from white and from cream.
    THEME_COLOR(pageBackground, 0xFFFFFDF8, 0xFF141016)
    SCHEME_COLOR_OF_THEME(cardBackground, 0xFFFFF8ED, 0xFF211B23)
    THEME_COLOR(noteBackground, 0xFFFFFDF8, 0xFF211B23)
    SCHEME_COLOR_OF_THEME(panelBackground, 0x1FFFCB83, 0xFF2F2833)
    SCHEME_COLOR_OF_THEME(border, 0xFFF0DFC8, 0xFF51485A)
    SCHEME_COLOR_OF_THEME(cardShadow, 0x1A6E4F2F, 0x66000000)

    // Behind patterns: their outlines are mostly black, and could not be seen on a dark card.
    THEME_COLOR(patternBackground, 0xFFFDF0DD, 0xFFD5C9B9)
    /// On it, where a picture is missing.
    THEME_COLOR(symbolOnPattern, 0xFF756A5F, 0xFF756A5F)

    // Behind what is chosen, and behind a warning.
    SCHEME_COLOR_OF_THEME(accentSoft, 0xFFF3ECFF, 0xFF2E2440)
    THEME_COLOR(warningSoft, 0xFFFFF1D6, 0xFF3A2E1C)

    // Texts and symbols.
    SCHEME_COLOR_OF_THEME(textPrimary, 0xFF332B25, 0xFFFFFFFF)
    SCHEME_COLOR_OF_THEME(textSecondary, 0xFF756A5F, 0xFFC8BBB0)
    SCHEME_COLOR_OF_THEME(accent, 0xFF7A47F1, 0xFFA18BFF)
    THEME_COLOR(accentStrong, 0xFF6A4AE6, 0xFFB9A7FF)
    THEME_COLOR(warning, 0xFF99601B, 0xFFF3B44E)
    THEME_COLOR(success, 0xFF3C7945, 0xFF4ADE80)
    SCHEME_COLOR_OF_THEME(danger, 0xFFCC2B2B, 0xFFF87171)

    /// What shall be pressed first, such as the main button and the chosen tab, runs through these from corner to
    /// corner, in both themes, with white text on it.
    Q_PROPERTY(QVariantList mainGradient READ mainGradient CONSTANT)

    /// On a surface that has the accent or another colour of texts.
    SCHEME_COLOR_OF_THEME(textOnAccent, 0xFFFFFFFF, 0xFF211B23)

    /// The ground of a badge, a note or a quiet button, where a text in the same colour can be read:
    /// `color: AppColors.tint(inkColor)`.
    Q_PROPERTY(QJSValue tint READ tint CONSTANT)

    /// Only to decorate.
    THEME_COLOR(pink, 0xFFF3A6C0, 0xFFF3A6C0)

public:
    explicit AppColors(const Theme &theme, QObject *parent = nullptr)
        : ColorScheme(parent)
        , m_theme(theme)
    {
        connect(&theme, &Theme::changed, this, &AppColors::changed);
    }

    static QVariantList mainGradient() { return {QColor(0x8C, 0x52, 0xF0), QColor(0x6E, 0x3F, 0xDC)}; }

    QJSValue tint()
    {
        if (m_tint.isUndefined()) {
            QJSEngine &engine = *qjsEngine(this);
            m_tint = engine.evaluate("colors => ink => Qt.tint(colors.cardBackground, Qt.alpha(ink, 0.05))")
                         .call({engine.newQObject(this)});
        }
        return m_tint;
    }

private:
    const Theme &m_theme;
    QJSValue m_tint;
};
