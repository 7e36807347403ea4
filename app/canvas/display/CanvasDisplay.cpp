/*
 * Keeps the display settings in memory and in the preferences. The constructor restores them and
 * replaces unusable values; afterwards every change, whether of one field or of all, ends in
 * setSettings, which stores it and then tells the views.
 */
#include "CanvasDisplay.h"

#include "core/settings/StoredOptions.h"

template <class Settings, class Visit> static void visitStoredOptions(Settings &settings, Visit visit)
{
    // The keys are what ties saved values to fields, and some differ from the field's name:
    // checker_color_1 belongs to checkerColorA. A field may be renamed, but with another key its
    // saved value would no longer be found.
    visit("canvas_display_show_grid", settings.showGrid);
    visit("canvas_display_checkerboard_background", settings.checkerboardBackground);
    visit("canvas_display_checker_color_1", settings.checkerColorA);
    visit("canvas_display_checker_color_2", settings.checkerColorB);
    visit("canvas_display_background_color", settings.backgroundColor);
    visit("canvas_display_grid_color", settings.gridColor);
    visit("canvas_display_show_ruler", settings.showRuler);
    visit("canvas_display_show_guidelines", settings.showGuidelines);
    visit("canvas_display_show_center_lines", settings.showCenterLines);
    visit("canvas_display_show_section_grid", settings.showSectionGrid);
    visit("canvas_display_show_view_controls", settings.showViewControls);
    visit("canvas_display_show_canvas_info", settings.showCanvasInfo);
    visit("canvas_display_show_color_codes", settings.showColorCodes);
    visit("canvas_display_section_minor_interval", settings.sectionMinorInterval);
    visit("canvas_display_section_major_interval", settings.sectionMajorInterval);
    visit("canvas_display_section_minor_color", settings.sectionMinorColor);
    visit("canvas_display_section_major_color", settings.sectionMajorColor);
    visit("canvas_display_section_minor_width", settings.sectionMinorWidth);
    visit("canvas_display_section_major_width", settings.sectionMajorWidth);
}

/// A value that draws nothing sensible gives way to the one of the first day.
static CanvasDisplaySettings sensible(CanvasDisplaySettings settings)
{
    const CanvasDisplaySettings usual;
    // An interval of 1 becomes 5 again.
    if (settings.sectionMinorInterval < 2)
        settings.sectionMinorInterval = usual.sectionMinorInterval;
    // Unlike the minor interval, 0 is kept here; only negative values become 20.
    if (settings.sectionMajorInterval < 0)
        settings.sectionMajorInterval = usual.sectionMajorInterval;
    // Written as a negation so that NaN, which fails every comparison, is replaced too.
    if (!(settings.sectionMinorWidth > 0))
        settings.sectionMinorWidth = usual.sectionMinorWidth;
    if (!(settings.sectionMajorWidth > 0))
        settings.sectionMajorWidth = usual.sectionMajorWidth;
    return settings;
}

CanvasDisplay::CanvasDisplay(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
{
    StoredOptions::restoreAll(m_preferences, m_settings);
    m_settings = sensible(m_settings);
}

void CanvasDisplay::setSettings(const CanvasDisplaySettings &settings)
{
    // Equal settings cause neither a write nor a signal.
    if (settings == m_settings)
        return;
    // The exchange hands over the old settings beside the new ones, and m_settings is already up
    // to date when the listeners of changed() read it.
    StoredOptions::store(m_preferences, std::exchange(m_settings, settings), settings);
    emit changed();
}

QVariantList CanvasDisplay::ground() const
{
    const auto [first, second] = m_settings.ground();
    // fromRgba keeps the alpha value, which the QColor constructor for a QRgb would ignore.
    return {QColor::fromRgba(first), QColor::fromRgba(second)};
}

void CanvasDisplay::change(const QJsonObject &fields) { setSettings(withFields(m_settings, fields)); }

// With showRuler off, this asks for {showRuler: true}. The field has to be a bool, since toBool
// reads any other type as false.
void CanvasDisplay::toggle(const QString &field) { change({{field, !writeRecord(m_settings)[field].toBool()}}); }
