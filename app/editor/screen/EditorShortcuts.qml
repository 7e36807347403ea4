import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Does what the keys in the ShortcutList stand for.
Item {
    id: keys

    required property OpenDocument document
    required property GuidelineLayer guides
    // The names of the actions that work now. Undefined for all.
    property var offered

    readonly property var actions: ({
        resetView: () => guides.view.fitToView(),
        toggleRuler: () => CanvasDisplay.toggle("showRuler"),
        toggleGuidelines: () => CanvasDisplay.toggle("showGuidelines"),
        addHorizontalGuideline: () => guides.addInMiddle(false),
        addVerticalGuideline: () => guides.addInMiddle(true),
        toggleCenterLines: () => CanvasDisplay.toggle("showCenterLines"),
        toggleSectionGrid: () => CanvasDisplay.toggle("showSectionGrid"),
        toggleCanvasInfo: () => CanvasDisplay.toggle("showCanvasInfo"),
        toggleHorizontalSymmetry: () => Tools.toggleSymmetry("horizontal"),
        toggleVerticalSymmetry: () => Tools.toggleSymmetry("vertical"),
        manageGuidelines: () => guides.manage(),
        undo: () => document.drawing.undo(),
        redo: () => document.drawing.redo(),
        saveProject: () => document.save(),
        openShortcutCheatsheet: () => Layers.open("Tessellane.Editor/ShortcutsDialog")
    })

    Repeater {
        model: ShortcutList.entries

        Item {
            id: entry

            required property var modelData

            Shortcut {
                enabled: keys.enabled && (keys.offered?.includes(entry.modelData.action) ?? true)
                autoRepeat: false
                sequences: [entry.modelData.keys, entry.modelData.otherKeys ?? ""]
                onActivated: keys.actions[entry.modelData.action]()
            }
        }
    }
}
