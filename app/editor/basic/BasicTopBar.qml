import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// The way out, the name of the document with the way to others, and what can be done with it as a whole. The canvas
// shows through.
PanelCard {
    id: bar

    required property OpenDocument document

    signal viewReset()
    signal modeWanted(string mode)

    implicitHeight: 52
    radius: 0
    borderWidth: 0
    shadows: []
    color: "#99000000"

    component Command: IconButton {
        iconSize: 20
        scheme: WorkspaceColors
        color: "white"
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
            scheme: WorkspaceColors
            color: "white"
            document: bar.document
            mode: "basic"
            onViewReset: bar.viewReset()
            onModeWanted: mode => bar.modeWanted(mode)
        }
    }
}
