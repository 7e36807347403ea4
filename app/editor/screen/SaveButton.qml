import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Saves, and tells by a dot whether the design is done.
PanelButton {
    id: button

    property bool isDone: false

    icon.name: "save"
    text: Texts.translate("editorSave")
    shortcut: "saveProject"
    Accessible.description: Texts.translate(isDone ? "workflowStatusFinalized" : "workflowStatusDraft")

    Rectangle {
        anchors { right: parent.right; bottom: parent.bottom; margins: 4 }
        width: 8
        height: 8
        radius: 4
        color: button.isDone ? "#43A047" : "#B0A79D"
        border { width: 1.2; color: AppColors.cardBackground }
    }
}
