pragma Singleton
import QtQuick
import Tessellane.Components

// Which shortcuts work in which editor.
QtObject {
    readonly property var inBasic: ["toolPen", "toolEraser", "toolBucket", "toolEyedropper", "toolPan", "resetView",
                                    "undo", "redo", "saveProject", "openPxa", "exportPxa", "exportImage",
                                    "openShortcutCheatsheet"]

    // Their ids. The mode is that of an EditorPage.
    function of(mode: string): var {
        return mode === "basic" ? inBasic : Shortcuts.editor.actions.map(action => action.id)
    }
}
