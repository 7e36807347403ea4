import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// A square in the colour of a bead, with its code and how many there are.
Pressable {
    id: cell

    // A BeadItem.
    required property var bead
    readonly property string status: BeadLook.statusOf(bead)
    readonly property bool isOut: status === "out"

    text: bead.code
    pressedScale: 0.94
    focusRadius: 15
    Accessible.description: Texts.translate("beadViewerStockCount", {count: bead.quantity})

    contentItem: Rectangle {
        readonly property color beadColor: cell.bead.hex

        radius: 12
        // What has run out fades, but can still be told from its neighbours.
        color: cell.isOut ? Qt.tint(beadColor, Qt.alpha(AppColors.cardBackground, 0.52)) : beadColor
        border { width: 1; color: AppColors.border }

        Label {
            anchors { fill: parent; leftMargin: 3; rightMargin: 3; topMargin: 3; bottomMargin: 19 }
            text: cell.text
            size: 12
            font.weight: 700
            fontSizeMode: Text.HorizontalFit
            minimumPointSize: 5
            horizontalAlignment: Text.AlignHCenter
            color: Ink.on(parent.color)
        }
        Rectangle {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 4 }
            width: Math.min(Math.max(22, count.implicitWidth + 10), parent.width - 6)
            height: 15
            radius: 7.5
            color: cell.isOut ? "#6B6570" : cell.status === "low" ? "#F59E0B" : "#E64B4440"
            border { width: cell.status === "low" ? 1 : 0; color: "white" } // or it would vanish on orange beads

            Label {
                id: count
                anchors { fill: parent; leftMargin: 3; rightMargin: 3 }
                text: cell.bead.quantity
                size: 10
                font.weight: 700
                fontSizeMode: Text.HorizontalFit
                minimumPointSize: 4
                horizontalAlignment: Text.AlignHCenter
                color: cell.status === "low" ? "#332B25" : "white"
            }
        }
    }
}
