import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// What can be done with the document as a whole. The less room there is, the more of it is only in the menu.
RowLayout {
    id: row

    required property OpenDocument document
    property string sizeClass

    signal viewReset()
    signal guidelinesWanted()
    signal modeWanted(string mode)

    spacing: 0

    PanelButton {
        visible: row.sizeClass !== "tiny"
        icon.name: "save"
        text: Texts.translate("editorSave")
        shortcut: "saveProject"
        Accessible.description: row.document.hasUnsavedWork ? Texts.translate("editorNotSavedYet") : ""
        onClicked: row.document.save()

        Rectangle {
            anchors { right: parent.right; bottom: parent.bottom; margins: 4 }
            visible: row.document.hasUnsavedWork
            width: 8
            height: 8
            radius: 4
            color: AppColors.accent
            border { width: 1.2; color: AppColors.cardBackground }
        }
    }
    PanelButton {
        icon.name: "undo"
        text: Texts.translate("editorUndo")
        shortcut: "undo"
        enabled: row.document.drawing.canUndo
        onClicked: row.document.drawing.undo()
    }
    PanelButton {
        icon.name: "redo"
        text: Texts.translate("editorRedo")
        shortcut: "redo"
        enabled: row.document.drawing.canRedo
        onClicked: row.document.drawing.redo()
    }
    PanelButton {
        icon.name: "fit_screen"
        text: Texts.translate("editorCanvasReset")
        shortcut: "resetView"
        onClicked: row.viewReset()
    }
    PanelButton {
        visible: row.sizeClass === "full" || row.sizeClass === "standard"
        icon.name: "settings"
        text: Texts.translate("editorCanvasSettings")
        onClicked: Layers.open("Tessellane.Editor/CanvasSettings", {drawing: row.document.drawing})
    }
    EditorMenuButton {
        document: row.document
        onViewReset: row.viewReset()
        onGuidelinesWanted: row.guidelinesWanted()
        onModeWanted: mode => row.modeWanted(mode)
    }
}
