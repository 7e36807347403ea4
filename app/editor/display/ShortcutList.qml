pragma Singleton
import QtQuick

// The keys of the editor as the user sees them, in the order of their list.
QtObject {
    readonly property var entries: [
        {action: "resetView", group: "view", label: "editorCanvasReset", keys: "Ctrl+0"},
        {action: "toggleRuler", group: "view", label: "shortcutActionToggleRuler", keys: "Ctrl+;"},
        {action: "toggleGuidelines", group: "view", label: "shortcutActionToggleGuidelines", keys: "Ctrl+'"},
        {action: "addHorizontalGuideline", group: "view", label: "editorAddHorizontalGuideline", keys: "Ctrl+Shift+'"},
        {action: "addVerticalGuideline", group: "view", label: "editorAddVerticalGuideline", keys: "Ctrl+Alt+'"},
        {action: "toggleCenterLines", group: "view", label: "shortcutActionToggleCenterLines", keys: "Ctrl+Shift+C"},
        {action: "toggleSectionGrid", group: "view", label: "shortcutActionToggleSectionGrid", keys: "Ctrl+Shift+G"},
        {action: "toggleCanvasInfo", group: "view", label: "editorCanvasInfo", keys: "Ctrl+Shift+I"},
        {action: "toggleHorizontalSymmetry", group: "view", label: "editorEnableYSymmetry", keys: "Ctrl+Shift+H"},
        {action: "toggleVerticalSymmetry", group: "view", label: "editorEnableXSymmetry", keys: "Ctrl+Shift+V"},
        {action: "manageGuidelines", group: "view", label: "editorManageGuidelines", keys: "Ctrl+Shift+J"},
        {action: "undo", group: "file", label: "editorUndo", keys: "Ctrl+Z"},
        {action: "redo", group: "file", label: "editorRedo", keys: "Ctrl+Shift+Z", otherKeys: "Ctrl+Y"},
        {action: "saveProject", group: "file", label: "editorSave", keys: "Ctrl+S"},
        {action: "openShortcutCheatsheet", group: "help", label: "shortcutCheatsheetLabel", keys: "Ctrl+/"}
    ]
    readonly property var groups: [
        {group: "view", label: "shortcutGroupView"},
        {group: "file", label: "shortcutGroupFile"}
    ]
}
