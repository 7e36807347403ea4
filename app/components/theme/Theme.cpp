#include "Theme.h"

#include "core/settings/Preferences.h"

static const QString modeKey = QStringLiteral("theme_mode");

Theme::Theme(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
    , m_mode(preferences.number(modeKey).value_or(0))
{
    m_darkness.setDuration(200);
    m_darkness.setStartValue(isDark() ? 1.0 : 0.0);
    m_darkness.setEndValue(isDark() ? 1.0 : 0.0);
    connect(&m_darkness, &QVariantAnimation::valueChanged, this, &Theme::changed);
}

void Theme::setThemeMode(int mode)
{
    const bool wasDark = isDark();
    m_mode = mode;
    if (isDark() != wasDark) {
        const QVariant now = m_darkness.currentValue();
        m_darkness.stop();
        m_darkness.setStartValue(now);
        m_darkness.setEndValue(isDark() ? 1.0 : 0.0);
        m_darkness.start();
    }
    emit modeChanged();
    m_preferences.store(modeKey, mode);
}

QColor Theme::blend(QRgb light, QRgb dark) const
{
    const float share = m_darkness.currentValue().toFloat();
    const auto between = [share](int from, int to) { return qRound(from + (to - from) * share); };
    return QColor(between(qRed(light), qRed(dark)), between(qGreen(light), qGreen(dark)),
                  between(qBlue(light), qBlue(dark)), between(qAlpha(light), qAlpha(dark)));
}
