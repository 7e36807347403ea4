import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Does what the keys of the editor stand for.
Item {
    id: shortcuts

    required property OpenDocument document
    required property GuidelineLayer guides
    // The ids of the actions that work now.
    required property var offered
    readonly property alias keys: keys

    // By their ids in the list of shortcuts. Keys of others do nothing here.
    readonly property var actions: ({
        toolPen: () => take("pen"),
        toolEraser: () => take("eraser"),
        toolBucket: () => take("bucket"),
        toolEyedropper: () => take("eyedropper"),
        toolPan: () => take("pan"),
        toolSelect: () => take("select"),
        toolLine: () => take("line"),
        toolText: () => take("text"),
        toolGradient: () => take("gradient"),
        toolStamp: () => take("stampShape"),
        toolColorReplace: () => take("colorReplace"),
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
        openPxa: () => document.runMenuAction("open_pxa"),
        exportPxa: () => document.runMenuAction("export_pxa"),
        exportImage: () => document.runMenuAction("export_image"),
        openShortcutCheatsheet: () => Layers.open("Tessellane.Editor/ShortcutsDialog", {offered})
    })

    // Whoever takes a tool by its key goes on with the canvas, also when the options that had the keyboard are gone.
    function take(tool: string) {
        guides.view.forceActiveFocus(Window.activeFocusItem?.focusReason ?? Qt.OtherFocusReason)
        ToolList.take(document.drawing, tool)
    }

    EditorKeys {
        id: keys
        window: shortcuts.Window.window
        enabled: shortcuts.enabled && Shortcuts.editorEnabled
        drawing: shortcuts.document.drawing
        list: Shortcuts.editor
        actions: shortcuts.offered
        onPressed: action => shortcuts.actions[action]()
    }
}
