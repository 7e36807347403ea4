import QtQuick
import Tessellane.Components

// How large the canvas is, and which of its cells lies under the pointer.
HintBubble {
    id: chip

    property size canvas
    // Undefined when there is none.
    property var cell
    readonly property bool isInside: cell !== undefined && cell.x >= 0 && cell.y >= 0
                                     && cell.x < canvas.width && cell.y < canvas.height

    component Value: Column {
        property alias caption: caption.text
        property alias text: value.text

        Label { id: caption; size: 10; color: WorkspaceColors.textSecondary }
        Label { id: value; size: 13; font.weight: 600; color: "white" }
    }

    implicitWidth: row.width + 20
    implicitHeight: row.height + 10

    Row {
        id: row
        anchors.centerIn: parent
        spacing: 10

        Value {
            caption: Texts.translate("editorCanvasSize")
            text: `${chip.canvas.width}×${chip.canvas.height}`
        }
        Divider { height: parent.height; color: WorkspaceColors.line }
        Value {
            caption: Texts.translate("editorCoordinate")
            text: chip.isInside ? `X:${chip.cell.x + 1}  Y:${chip.cell.y + 1}` : "---"
        }
    }
}
