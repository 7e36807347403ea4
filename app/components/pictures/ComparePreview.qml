import QtQuick
import Tessellane.Components

// What a drawing will look like. As long as the user holds the button or the picture, it looks as it does now.
Column {
    id: preview

    // In cells.
    required property size canvas
    property alias before: original.image
    property alias after: result.image
    property alias pictureHeight: ground.height
    readonly property bool showsBefore: button.down || pointer.active

    spacing: 8

    component Picture: PictureView {
        anchors { fill: parent; margins: 8 }
        fit: PictureView.Contain
        smooth: 4 * preview.canvas.width > width // else each cell is a sharp square
    }

    CheckerBackground {
        id: ground
        width: parent.width
        radius: 8

        Picture { id: original; visible: preview.showsBefore }
        Picture { id: result; visible: !preview.showsBefore }
        PointHandler { id: pointer; cursorShape: Qt.PointingHandCursor }
    }
    Item {
        width: parent.width
        height: button.height

        Label {
            id: caption
            anchors.verticalCenter: parent.verticalCenter
            text: preview.showsBefore ? Texts.translate("colorToolBefore") : Texts.translate("colorToolAfter")
            size: 13
            font.weight: 700
        }
        TonalButton {
            id: button
            anchors.right: parent.right
            width: Math.min(implicitWidth, parent.width - caption.width - 8)
            implicitHeight: 32
            horizontalPadding: 12
            icon.name: "compare"
            text: Texts.translate("colorToolCompare")
        }
    }
}
