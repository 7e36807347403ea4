/*
 * Stores the two choices about the editor by name in the preferences and reads them back. A name
 * that is missing or unknown gives the zero value of its enumeration.
 */
#include "EditorChoices.h"

#include "core/settings/Preferences.h"

static constexpr const char *modeKey = "default_editor_open_mode";
static constexpr const char *layoutKey = "editor_toolbar_layout";

template <Enumeration Type> static Type read(const Preferences &preferences, const char *key)
{
    return valueNamed<Type>(preferences.text(key).value_or("")).value_or(Type{});
}

EditorOpenMode editorOpenMode(Preferences &preferences)
{
    constexpr const char *switchedKey = "default_editor_open_mode_migrated_to_advanced_v1";
    if (!preferences.flag(switchedKey)) {
        // The mode is stored before the flag: if the program ends between the two, the next call
        // repeats the switch instead of leaving it out. Later calls keep what the user chose.
        storeEditorOpenMode(preferences, EditorOpenMode::advanced);
        preferences.store(switchedKey, true);
    }
    return read<EditorOpenMode>(preferences, modeKey);
}

void storeEditorOpenMode(Preferences &preferences, EditorOpenMode mode) { preferences.store(modeKey, nameOf(mode)); }

EditorToolbarLayout editorToolbarLayout(const Preferences &preferences)
{
    return read<EditorToolbarLayout>(preferences, layoutKey);
}

void storeEditorToolbarLayout(Preferences &preferences, EditorToolbarLayout layout)
{
    preferences.store(layoutKey, nameOf(layout));
}
