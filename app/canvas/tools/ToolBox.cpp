/*
 * Holds the tool settings and paint, and signals when they change. Settings pass through show(),
 * which drops equal ones, stores the rest and then signals; sizes from outside are clamped before
 * that.
 */
#include "ToolBox.h"

#include "core/settings/StoredOptions.h"

// The tool itself, panMode, selectSubtract and penMode have no key here. Being a template, it
// takes settings to read as well as to write.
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

ToolBox::ToolBox(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
{
    StoredOptions::restoreAll(m_preferences, m_settings);
    m_settings = withinRanges(m_settings);
}

void ToolBox::change(const QJsonObject &fields)
{
    // Naming a tool closes the view controls, even if it is the one in hand. This comes first, so
    // listeners may hear settingsChanged twice, at first with the old tool.
    if (fields.contains("tool"))
        setShowsViewControls(false);
    show(withinRanges(withFields(m_settings, fields)));
}

void ToolBox::setTool(DrawingTool tool)
{
    setShowsViewControls(false);
    ToolSettings settings = m_settings;
    settings.tool = tool;
    show(settings);
}

void ToolBox::toggleSymmetry(const QString &direction)
{
    // An unknown name becomes none, which is 0 and flips nothing. Otherwise one bit flips: both
    // (3) with horizontal (1) leaves vertical (2). This relies on the order of the enumeration.
    const auto toggled = valueNamed<SymmetryMode>(direction).value_or(SymmetryMode::none);
    ToolSettings settings = m_settings;
    // Both directions together have the sum of their values.
    settings.symmetryMode = SymmetryMode(int(settings.symmetryMode) ^ int(toggled));
    show(settings);
}

// The tool goes back to its default too, but paint, colour set, stamp shape and view controls
// stay.
void ToolBox::reset() { show({}); }

void ToolBox::show(const ToolSettings &settings)
{
    if (settings == m_settings)
        return;
    // The new settings are in place before the signal, so listeners already read them.
    StoredOptions::store(m_preferences, std::exchange(m_settings, settings), settings);
    emit settingsChanged();
}

void ToolBox::setShowsViewControls(bool areShown)
{
    if (std::exchange(m_showsViewControls, areShown) != areShown)
        emit settingsChanged();
}

void ToolBox::setPaint(CellColor paint)
{
    if (std::exchange(m_paint, paint) != paint)
        emit colorChanged();
}

void ToolBox::changeColorSet(const QJsonObject &fields)
{
    // Not compared with the old set, so the signal comes at every call.
    m_colorSet = withFields(m_colorSet, fields);
    emit colorSetChanged();
}

void ToolBox::setStampShape(const QString &id)
{
    if (std::exchange(m_stampShape, id) != id)
        emit stampShapeChanged();
}
