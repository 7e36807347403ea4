import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// The way out, the name of the document with the way to others, and what can be done with it as a whole.
Rectangle {
    id: bar

    required property OpenDocument document

    signal viewReset()
    signal modeWanted(string mode)

    implicitHeight: 52
    color: AppColors.cardBackground

    component Command: IconButton {
        iconSize: 20
        color: AppColors.textPrimary
    }

    RowLayout {
        anchors { fill: parent; leftMargin: 8; rightMargin: 8 }
        spacing: 4

        Command {
            icon.name: "arrow_back"
            text: Texts.translate("editorExit")
            onClicked: bar.document.leave()
        }
        Item {
            Layout.fillWidth: true
            Layout.fillHeight: true

            DocumentName {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, parent.width)
                visible: parent.width >= 72
                document: bar.document
                onClicked: ProjectSwitch.choose(bar.document, "basic")
            }
        }
        Command {
            icon.name: "undo"
            text: Texts.translate("editorUndo")
            shortcut: "undo"
            enabled: bar.document.drawing.canUndo
            onClicked: bar.document.drawing.undo()
        }
        Command {
            icon.name: "redo"
            text: Texts.translate("editorRedo")
            shortcut: "redo"
            enabled: bar.document.drawing.canRedo
            onClicked: bar.document.drawing.redo()
        }
        Command {
            icon.name: "settings"
            text: Texts.translate("editorCanvasSettings")
            onClicked: Layers.open("Tessellane.Editor/CanvasSettings",
                                   {drawing: bar.document.drawing, hasLayouts: false})
        }
        EditorMenuButton {
            Layout.preferredWidth: 40
            Layout.preferredHeight: 40
            color: AppColors.textPrimary
            document: bar.document
            mode: "basic"
            onViewReset: bar.viewReset()
            onModeWanted: mode => bar.modeWanted(mode)
        }
    }
    Divider { anchors.bottom: parent.bottom; width: parent.width }
}
