import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Saves. A dot tells that there is something to save.
PanelButton {
    id: button

    property bool hasUnsavedWork: false

    icon.name: "save"
    text: Texts.translate("editorSave")
    shortcut: "saveProject"
    Accessible.description: hasUnsavedWork ? Texts.translate("editorNotSavedYet") : ""

    Rectangle {
        anchors { right: parent.right; bottom: parent.bottom; margins: 4 }
        visible: button.hasUnsavedWork
        width: 8
        height: 8
        radius: 4
        color: AppColors.accent
        border { width: 1.2; color: AppColors.cardBackground }
    }
}
