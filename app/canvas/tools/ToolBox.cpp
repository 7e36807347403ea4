#include "ToolBox.h"

#include "core/settings/Preferences.h"

/// The options that survive a restart, each with its key.
template <class Settings, class Visit> static void visitStoredOptions(Settings &settings, Visit visit)
{
    visit("tool_pen_size", settings.penSize);
    visit("tool_eraser_size", settings.eraserSize);
    visit("tool_bucket_mode", settings.bucketMode);
    visit("tool_spray_size", settings.spraySize);
    visit("tool_line_width", settings.lineWidth);
    visit("tool_line_style", settings.lineStyle);
    visit("tool_shape_filled", settings.shapeFilled);
    visit("tool_symmetry_mode", settings.symmetryMode);
    visit("tool_gradient_type", settings.gradientType);
    visit("tool_gradient_apply_mode", settings.gradientApplyMode);
    visit("tool_select_mode", settings.selectMode);
    visit("tool_select_color_match_mode", settings.selectColorMatchMode);
    visit("tool_select_color_tolerance", settings.selectColorTolerance);
}

static ToolSettings withinRanges(ToolSettings settings)
{
    settings.penSize = std::clamp(settings.penSize, 1, 10);
    settings.eraserSize = std::clamp(settings.eraserSize, 1, 10);
    settings.spraySize = std::clamp(settings.spraySize, 3, 20);
    settings.lineWidth = std::clamp(settings.lineWidth, 1, 5);
    settings.selectColorTolerance = std::clamp(settings.selectColorTolerance, 0, 255);
    return settings;
}

static void restoreOption(const Preferences &preferences, const char *key, bool &option)
{
    option = preferences.flag(key, option);
}

static void restoreOption(const Preferences &preferences, const char *key, int &option)
{
    option = preferences.number(key).value_or(option);
}

template <Enumeration Type> static void restoreOption(const Preferences &preferences, const char *key, Type &option)
{
    const int position = preferences.number(key).value_or(-1);
    if (position >= 0 && position < namesOf(option).size())
        option = Type(position);
}

static QVariantMap optionsToStore(const ToolSettings &settings)
{
    QVariantMap options;
    visitStoredOptions(settings, [&](const char *key, auto option) {
        options[key] = int(option); // an enumeration by its position
    });
    return options;
}

ToolBox::ToolBox(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
{
    visitStoredOptions(m_settings, [&](const char *key, auto &option) { restoreOption(m_preferences, key, option); });
    m_settings = withinRanges(m_settings);
}

void ToolBox::change(const QJsonObject &fields)
{
    QJsonObject json = writeRecord(m_settings);
    for (auto field = fields.begin(); field != fields.end(); ++field)
        json[field.key()] = field.value();
    show(withinRanges(readRecord<ToolSettings>(json)));
}

void ToolBox::setTool(DrawingTool tool)
{
    ToolSettings settings = m_settings;
    settings.tool = tool;
    show(settings);
}

void ToolBox::reset() { show({}); }

void ToolBox::show(const ToolSettings &settings)
{
    if (settings == m_settings)
        return;
    const QVariantMap before = optionsToStore(std::exchange(m_settings, settings));
    const QVariantMap now = optionsToStore(settings);
    for (auto option = now.begin(); option != now.end(); ++option) {
        if (before[option.key()] != option.value())
            m_preferences.store(option.key(), option.value());
    }
    emit settingsChanged();
}

void ToolBox::setColor(const QColor &color)
{
    if (std::exchange(m_color, color) != color)
        emit colorChanged();
}

void ToolBox::changeColorSet(const QJsonObject &fields)
{
    QJsonObject json = writeRecord(m_colorSet);
    for (auto field = fields.begin(); field != fields.end(); ++field)
        json[field.key()] = field.value();
    m_colorSet = readRecord<MultiColorSet>(json);
    emit colorSetChanged();
}

void ToolBox::setStampShape(const QString &id)
{
    if (std::exchange(m_stampShape, id) != id)
        emit stampShapeChanged();
}
