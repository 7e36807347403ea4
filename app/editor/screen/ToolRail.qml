import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// All tools at the side of the canvas.
PanelCard {
    id: rail

    required property Drawing drawing
    property int columns: 1
    readonly property real heightInOneColumn: 36 * ToolList.entries.length + (controls.visible ? 143 : 98)

    signal layersToggled()
    signal layersDrawn()
    signal collapsed()

    component Line: Divider {
        Layout.alignment: Qt.AlignHCenter
        Layout.margins: 4
        implicitWidth: 24
    }

    implicitHeight: column.implicitHeight + 8

    ColumnLayout {
        id: column
        anchors { fill: parent; topMargin: 4; bottomMargin: 4 }
        spacing: 0

        PanelButton {
            Layout.alignment: Qt.AlignHCenter
            icon.name: "layers"
            text: Texts.translate("editorLayers")
            hintBeside: rail
            onClicked: rail.layersToggled()
            onPressAndHold: rail.layersDrawn()

            TapHandler { acceptedButtons: Qt.RightButton; onTapped: rail.layersDrawn() }
        }
        Line {}
        EditorToolBar {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.minimumHeight: 0
            drawing: rail.drawing
            columns: rail.columns
            hintsBeside: rail
        }
        Line { visible: controls.visible }
        ToolBarButton {
            id: controls
            Layout.alignment: Qt.AlignHCenter
            visible: CanvasDisplay.settings.showViewControls
            icon.name: "dashboard_customize"
            text: Texts.translate("editorShowViewControls")
            selected: Tools.showsViewControls
            hintBeside: rail
            onClicked: FloatingGuard.toggleViewControls(rail.drawing)
        }
        Line {}
        PanelButton {
            Layout.alignment: Qt.AlignHCenter
            icon.name: "chevron_left"
            text: Texts.translate("editorCollapseToolbar")
            hintBeside: rail
            onClicked: rail.collapsed()
        }
    }
}
