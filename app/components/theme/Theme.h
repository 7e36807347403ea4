#pragma once

#include "core/sharing/SharedObjects.h"

#include <QColor>
#include <QFont>
#include <QObject>
#include <QVariantAnimation>

class Preferences;

/// One line per colour role: its value in the light and in the dark theme.
#define THEME_COLOR(name, light, dark)                                                                                 \
    Q_PROPERTY(QColor name READ name NOTIFY changed)                                                                   \
public:                                                                                                                \
    QColor name() const { return blend(light, dark); }

/// The two themes. Changing the mode blends every colour over 200 ms, so views bind to the roles and never animate
/// them.
class Theme : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Theme)

    Q_PROPERTY(int mode READ mode NOTIFY modeChanged)
    Q_PROPERTY(bool isDark READ isDark NOTIFY modeChanged)
    /// For colours without a role: `color: Theme.shade("#FFF8EE", "#09080E")`. A property, so that the binding follows
    /// the theme.
    Q_PROPERTY(QJSValue shade READ shade NOTIFY changed)

    THEME_COLOR(primary, 0xFF895CF3, 0xFFA18BFF)
    THEME_COLOR(onPrimary, 0xFFFFFFFF, 0xFFFFFFFF)
    THEME_COLOR(primaryContainer, 0xFFF0E6FF, 0xFF4C3A99)
    THEME_COLOR(onPrimaryContainer, 0xFF0C0C0C, 0xFFECE9F8)
    THEME_COLOR(primaryFixed, 0xFFE7E1F6, 0xFFE6E1F8)
    THEME_COLOR(primaryFixedDim, 0xFFCBC0E7, 0xFFC9C1E9)
    THEME_COLOR(onPrimaryFixed, 0xFF20075C, 0xFF15006B)
    THEME_COLOR(onPrimaryFixedVariant, 0xFF2C097D, 0xFF1C008F)
    THEME_COLOR(secondary, 0xFFE9A64E, 0xFF6FB7FF)
    THEME_COLOR(onSecondary, 0xFF000000, 0xFF000000)
    THEME_COLOR(secondaryContainer, 0xFFFFE7C7, 0xFF2E4A73)
    THEME_COLOR(onSecondaryContainer, 0xFF0C0C0A, 0xFFE7EBF2)
    THEME_COLOR(secondaryFixed, 0xFFEBD2B3, 0xFFDFEAF7)
    THEME_COLOR(secondaryFixedDim, 0xFFE0BC8C, 0xFFBCD1EB)
    THEME_COLOR(onSecondaryFixed, 0xFF000000, 0xFF002D61)
    THEME_COLOR(onSecondaryFixedVariant, 0xFF000000, 0xFF003D84)
    THEME_COLOR(tertiary, 0xFF14B8A6, 0xFF2DD4BF)
    THEME_COLOR(onTertiary, 0xFF000000, 0xFF000000)
    THEME_COLOR(tertiaryContainer, 0xFFCCF3EC, 0xFF155E56)
    THEME_COLOR(onTertiaryContainer, 0xFF0B0C0C, 0xFFE3EFED)
    THEME_COLOR(tertiaryFixed, 0xFF80EADF, 0xFF9AEADF)
    THEME_COLOR(tertiaryFixedDim, 0xFF50D5C6, 0xFF69DFD0)
    THEME_COLOR(onTertiaryFixed, 0xFF000000, 0xFF000000)
    THEME_COLOR(onTertiaryFixedVariant, 0xFF000000, 0xFF000000)
    THEME_COLOR(error, 0xFFB00020, 0xFFCF6679)
    THEME_COLOR(onError, 0xFFFFFFFF, 0xFF000000)
    THEME_COLOR(errorContainer, 0xFFFCD9DF, 0xFF772534)
    THEME_COLOR(onErrorContainer, 0xFF0C0B0B, 0xFFF2E6E8)
    THEME_COLOR(surface, 0xFFFFFFFF, 0xFF100F15)
    THEME_COLOR(onSurface, 0xFF131314, 0xFFE4E1F2)
    THEME_COLOR(surfaceDim, 0xFFE0DFE0, 0xFF0E0D13)
    THEME_COLOR(surfaceBright, 0xFFFDFCFD, 0xFF323137)
    THEME_COLOR(surfaceContainerLowest, 0xFFFFFFFF, 0xFF09080E)
    THEME_COLOR(surfaceContainerLow, 0xFFF8FAFD, 0xFF15141A)
    THEME_COLOR(surfaceContainer, 0xFFF4F7FB, 0xFF1C1B21)
    THEME_COLOR(surfaceContainerHigh, 0xFFFFFFFF, 0xFF242329)
    THEME_COLOR(surfaceContainerHighest, 0xFFF3F6FA, 0xFF2E2D33)
    THEME_COLOR(onSurfaceVariant, 0xFF3B3B3B, 0xFFC0BDCE)
    THEME_COLOR(outline, 0xFF919092, 0xFF7A7982)
    THEME_COLOR(outlineVariant, 0xFFEFF1F4, 0xFF494750)
    THEME_COLOR(shadow, 0xFF000000, 0xFF000000)
    THEME_COLOR(scrim, 0xFF000000, 0xFF000000)
    THEME_COLOR(inverseSurface, 0xFF2A2A2B, 0xFFE4E3E9)
    THEME_COLOR(onInverseSurface, 0xFFF1F1F1, 0xFF2D2A3B)
    THEME_COLOR(inversePrimary, 0xFFFCF5FF, 0xFF4F4672)
    THEME_COLOR(surfaceTint, 0xFF895CF3, 0xFFA18BFF)
    THEME_COLOR(pageBackground, 0xFFFFFFFF, 0xFF09080E)
    THEME_COLOR(dialogBackground, 0xFFEDECED, 0xFF242329)
    THEME_COLOR(divider, 0xFFEFF1F4, 0x1FFFFFFF)
    THEME_COLOR(canvas, 0xFFFCFBFC, 0xFF100F15)
    THEME_COLOR(card, 0xFFF8F7F8, 0xFF15141A)

public:
    explicit Theme(Preferences &preferences, QObject *parent = nullptr);

    int mode() const { return m_mode; }
    bool isDark() const { return m_mode == 1; }

    void setThemeMode(int mode);

    /// The font of all texts, for controls: they would take the system's font. Label has it already.
    Q_INVOKABLE QFont font(qreal size) const;

    /// The colour between two ARGB values that fits the present moment of a theme change.
    QColor blend(QRgb light, QRgb dark) const;
    Q_INVOKABLE QColor blend(const QColor &light, const QColor &dark) const { return blend(light.rgba(), dark.rgba()); }

    QJSValue shade();

signals:
    void modeChanged();
    void changed();

private:
    Preferences &m_preferences;
    int m_mode = 0;
    /// From 0, light, to 1, dark.
    QVariantAnimation m_darkness;
    QJSValue m_shade;
};
