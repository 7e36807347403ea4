#pragma once

#include "components/theme/Theme.h"

/// The colour set that screens draw with, beside the component roles of Theme.
class AppColors : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(AppColors)

    THEME_COLOR(textPrimary, 0xFF332B25, 0xFFFFFFFF)
    THEME_COLOR(textSecondary, 0xFF8E8175, 0xFFC8BBB0)
    THEME_COLOR(pageBackground, 0xFFFFFDF8, 0xFF09080E)
    THEME_COLOR(panelBackground, 0xFFFFF7EA, 0xFF1C1B21)
    THEME_COLOR(border, 0xFFF0DFC8, 0x8C7A7982)
    THEME_COLOR(accent, 0xFF7C5CFF, 0xFFA18BFF)
    THEME_COLOR(accentStrong, 0xFF6A4AE6, 0xFFB9A7FF)
    THEME_COLOR(accentSoft, 0xFFF7F2FF, 0xFF2E2440)
    THEME_COLOR(cardBackground, 0xFFFFF8ED, 0xFF100F15)
    THEME_COLOR(warning, 0xFFD98A2B, 0xFFF3B44E)
    THEME_COLOR(warningSoft, 0xFFFFF1D6, 0xFF3A2E1C)
    THEME_COLOR(pink, 0xFFF3A6C0, 0xFFF3A6C0)
    THEME_COLOR(success, 0xFF4E9F5B, 0xFF4ADE80)
    THEME_COLOR(danger, 0xFFE05B5B, 0xFFF87171)

    /// The fill of a highlighted surface.
    THEME_COLOR(highlightFill, 0xFFD8C8FF, 0x8CA18BFF)
    THEME_COLOR(cardShadow, 0x0B6E4F2F, 0x296E4F2F)

public:
    explicit AppColors(const Theme &theme, QObject *parent = nullptr)
        : QObject(parent)
        , m_theme(theme)
    {
        connect(&theme, &Theme::changed, this, &AppColors::changed);
    }

signals:
    void changed();

private:
    QColor blend(QRgb light, QRgb dark) const { return m_theme.blend(light, dark); }

    const Theme &m_theme;
};
