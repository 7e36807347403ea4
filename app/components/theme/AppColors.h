#pragma once

#include "components/theme/Theme.h"

/// The colour set that screens draw with, beside the component roles of Theme.
#define APP_COLOR(name, light, dark)                                                                                   \
    Q_PROPERTY(QColor name READ name NOTIFY changed)                                                                   \
public:                                                                                                                \
    QColor name() const { return m_theme.blend(light, dark); }

class AppColors : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(AppColors)

    APP_COLOR(textPrimary, 0xFF332B25, 0xFFFFFFFF)
    APP_COLOR(textSecondary, 0xFF8E8175, 0xFFC8BBB0)
    APP_COLOR(pageBackground, 0xFFFFFDF8, 0xFF09080E)
    APP_COLOR(panelBackground, 0xFFFFF7EA, 0xFF1C1B21)
    APP_COLOR(border, 0xFFF0DFC8, 0x8C7A7982)
    APP_COLOR(accent, 0xFF7C5CFF, 0xFFA18BFF)
    APP_COLOR(accentStrong, 0xFF6A4AE6, 0xFFB9A7FF)
    APP_COLOR(accentSoft, 0xFFF7F2FF, 0xFF2E2440)
    APP_COLOR(cardBackground, 0xFFFFF8ED, 0xFF100F15)
    APP_COLOR(warning, 0xFFD98A2B, 0xFFF3B44E)
    APP_COLOR(warningSoft, 0xFFFFF1D6, 0xFF3A2E1C)
    APP_COLOR(pink, 0xFFF3A6C0, 0xFFF3A6C0)
    APP_COLOR(success, 0xFF4E9F5B, 0xFF4ADE80)
    APP_COLOR(danger, 0xFFE05B5B, 0xFFF87171)

    /// The fill of a highlighted surface.
    APP_COLOR(highlightFill, 0xFFD8C8FF, 0x8CA18BFF)
    APP_COLOR(cardShadow, 0x0B6E4F2F, 0x296E4F2F)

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
    const Theme &m_theme;
};
