#pragma once

#include "core/record/Enumeration.h"

class Preferences;

/// How much the editor offers.
ENUMERATION(EditorOpenMode, advanced, basic)

/// Where the advanced editor has its tools.
ENUMERATION(EditorToolbarLayout, sidebar, dock)

/// Whoever comes from before the advanced editor existed gets it once, whatever was chosen then.
EditorOpenMode editorOpenMode(Preferences &preferences);
void storeEditorOpenMode(Preferences &preferences, EditorOpenMode mode);

EditorToolbarLayout editorToolbarLayout(const Preferences &preferences);
void storeEditorToolbarLayout(Preferences &preferences, EditorToolbarLayout layout);
