/*
 * Holds the choices about the editor's panels, mode and toolbar, read from the preferences on
 * construction. Each setter compares first, then stores the new value and signals last, so
 * listeners find it in place and an equal value causes neither a write nor a signal.
 */
#include "EditorPanels.h"

#include "core/settings/StoredOptions.h"

// Ties each key to its field. As a template it takes constant settings as well as ones to be
// filled.
template <class Settings, class Visit> static void visitStoredOptions(Settings &settings, Visit visit)
{
    visit("editor_tool_rail_expanded", settings.toolRailExpanded);
    visit("editor_color_panel_visible", settings.colorPanelVisible);
    visit("editor_layer_panel_visible", settings.layerPanelVisible);
}

EditorPanels::EditorPanels(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
    , m_openMode(editorOpenMode(preferences))
    , m_toolbarLayout(editorToolbarLayout(preferences))
{
    StoredOptions::restoreAll(m_preferences, m_settings);
}

void EditorPanels::change(const QJsonObject &fields)
{
    const EditorPanelSettings settings = withFields(m_settings, fields);
    if (settings == m_settings)
        return;
    // The exchange puts the new settings in place and passes the former ones on, so that store()
    // gets both.
    StoredOptions::store(m_preferences, std::exchange(m_settings, settings), settings);
    emit settingsChanged();
}

void EditorPanels::setOpenMode(const QString &name)
{
    // An unknown name counts as advanced, so it can change the mode too.
    const auto mode = valueNamed<EditorOpenMode>(name).value_or(EditorOpenMode::advanced);
    if (std::exchange(m_openMode, mode) == mode)
        return;
    storeEditorOpenMode(m_preferences, mode);
    emit openModeChanged();
}

void EditorPanels::setToolbarLayout(const QString &name)
{
    const auto layout = valueNamed<EditorToolbarLayout>(name).value_or(EditorToolbarLayout::sidebar);
    if (std::exchange(m_toolbarLayout, layout) == layout)
        return;
    storeEditorToolbarLayout(m_preferences, layout);
    emit toolbarLayoutChanged();
}
