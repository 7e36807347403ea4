/*
 * Checks two editor settings against a real preferences file, in a temporary folder so that no
 * earlier value is read.
 */
#include "editor/screen/EditorChoices.h"

#include "core/settings/Preferences.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(EditorChoices, SwitchOnceToTheAdvancedEditor)
{
    const QTemporaryDir folder;
    Preferences preferences(folder.filePath("preferences.ini"));
    preferences.store("default_editor_open_mode", "basic");
    // This reading turns the stored basic into advanced and writes it back. A basic stored through
    // storeEditorOpenMode afterwards must last, so the switch happens once.
    EXPECT_EQ(editorOpenMode(preferences), EditorOpenMode::advanced);
    EXPECT_EQ(preferences.text("default_editor_open_mode"), "advanced");

    storeEditorOpenMode(preferences, EditorOpenMode::basic);
    EXPECT_EQ(editorOpenMode(preferences), EditorOpenMode::basic);
}

TEST(EditorChoices, KeepTheToolbarLayout)
{
    const QTemporaryDir folder;
    Preferences preferences(folder.filePath("preferences.ini"));
    // Nothing is stored yet, so this is the default.
    EXPECT_EQ(editorToolbarLayout(preferences), EditorToolbarLayout::sidebar);
    storeEditorToolbarLayout(preferences, EditorToolbarLayout::dock);
    EXPECT_EQ(preferences.text("editor_toolbar_layout"), "dock");
    EXPECT_EQ(editorToolbarLayout(preferences), EditorToolbarLayout::dock);
}
