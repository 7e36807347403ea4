#include "Theme.h"

#include "core/settings/Preferences.h"

#include <QGuiApplication>

static const QString modeKey = QStringLiteral("theme_mode");

Theme::Theme(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
    , m_mode(preferences.number(modeKey).value_or(0))
{
    m_darkness.setDuration(200);
    m_darkness.setStartValue(0.0);
    m_darkness.setEndValue(1.0);
    m_darkness.setCurrentTime(isDark() ? m_darkness.duration() : 0);
    connect(&m_darkness, &QVariantAnimation::valueChanged, this, &Theme::changed);
}

void Theme::setThemeMode(int mode)
{
    const bool wasDark = isDark();
    m_mode = mode;
    if (isDark() != wasDark) {
        m_darkness.setDirection(isDark() ? QVariantAnimation::Forward : QVariantAnimation::Backward);
        m_darkness.start(); // one that runs already only turns round
    }
    emit modeChanged();
    m_preferences.store(modeKey, mode);
}

QFont Theme::font(qreal size) const
{
    QFont font = QGuiApplication::font();
    font.setPointSizeF(size * 0.75); // 72 points are 96 pixels
    return font;
}

QColor Theme::blend(QRgb light, QRgb dark) const
{
    const auto between = [share = m_darkness.currentValue().toReal()](int from, int to) {
        return qRound(from + (to - from) * share);
    };
    return QColor(between(qRed(light), qRed(dark)), between(qGreen(light), qGreen(dark)),
                  between(qBlue(light), qBlue(dark)), between(qAlpha(light), qAlpha(dark)));
}

QJSValue Theme::shade()
{
    if (m_shade.isUndefined()) {
        QJSEngine &engine = *qjsEngine(this);
        m_shade = engine.evaluate("theme => (light, dark) => theme.blend(light, dark)").call({engine.newQObject(this)});
    }
    return m_shade;
}
