#pragma once

#include "core/sharing/SharedObjects.h"

#include <QColor>
#include <QFont>
#include <QObject>
#include <QVariantAnimation>
#include <cmath>

class Preferences;

/// The two themes. Changing the mode blends every colour over 200 ms, so views bind to the roles of AppColors and never
/// animate them.
class Theme : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Theme)

    Q_PROPERTY(int mode READ mode NOTIFY modeChanged)
    Q_PROPERTY(bool isDark READ isDark NOTIFY modeChanged)
    /// How much is seen of the pictures that decorate only the light theme. They are gone long before what lies around
    /// them is dark, and come only when it is light again.
    Q_PROPERTY(qreal decoration READ decoration NOTIFY changed)
    /// For colours without a role: `color: Theme.shade("#FFF2E2", "#141016")`. A property, so that the binding follows
    /// the theme.
    Q_PROPERTY(QJSValue shade READ shade NOTIFY changed)

public:
    explicit Theme(Preferences &preferences, QObject *parent = nullptr);

    int mode() const { return m_mode; }
    bool isDark() const { return m_mode == 1; }

    void setThemeMode(int mode);

    qreal decoration() const { return std::pow(1 - m_darkness.currentValue().toReal(), 4); }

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
