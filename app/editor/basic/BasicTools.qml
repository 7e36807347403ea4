import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The five tools, and above them the colours or the options of the tool in hand.
PanelCard {
    id: panel

    required property Drawing drawing
    required property bool isReady

    readonly property var entries: ["pen", "eyedropper", "bucket", "eraser", "pan"]
                                       .map(tool => ToolList.entries.find(entry => entry.tool === tool))
    readonly property string tool: Tools.settings.tool
    readonly property bool isOffered: entries.some(entry => entry.tool === tool)
    readonly property bool paints: ["pen", "eyedropper"].includes(tool)
                                   || tool === "bucket" && Tools.settings.bucketMode === "fill"

    readonly property bool hasNames: width >= 340

    // Comes from the other editor with its tool in hand. Cells that float keep theirs until they are put down.
    readonly property bool mustChange: !isOffered && !drawing.selection.isFloating
    onMustChangeChanged: if (mustChange) Qt.callLater(() => { if (panel.mustChange) Tools.change({tool: "pen"}) })

    implicitHeight: options.height + bar.height
    radius: 0
    borderWidth: 0
    shadows: []
    color: WorkspaceColors.depth

    Rectangle {
        id: options
        width: parent.width
        height: Math.max(64, choice.implicitHeight) // so that the canvas stays when the tool changes
        color: WorkspaceColors.cardBackground

        Loader {
            id: choice
            anchors.centerIn: parent
            width: panel.paints ? parent.width : Math.min(parent.width, 520) // above the tools
            active: panel.isReady // else the colours could not start at the one in hand
            sourceComponent: panel.paints ? colors : others

            Component { id: colors; ColorStrip { drawing: panel.drawing } }
            Component { id: others; ToolOptionsStrip { drawing: panel.drawing } }
        }
    }
    Row {
        id: bar
        anchors { top: options.bottom; horizontalCenter: parent.horizontalCenter }
        height: panel.hasNames ? 66 : 48

        Repeater {
            model: panel.entries

            BasicToolButton {
                required property var modelData

                y: 7
                width: Math.min(panel.width / 5, 96)
                height: panel.hasNames ? 52 : 34
                showsName: panel.hasNames
                icon.name: modelData.icon
                text: Texts.translate(modelData.label)
                selected: panel.tool === modelData.tool
                onClicked: FloatingGuard.takeTool(panel.drawing, modelData.tool)
            }
        }
    }
}
