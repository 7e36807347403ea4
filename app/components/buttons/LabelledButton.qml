import QtQuick
import Tessellane.Components

// A button with a text and, if wanted, a symbol before it.
PlainButton {
    id: button

    property real textSize: 14
    property int textWeight: 500

    implicitWidth: Math.max(64, implicitContentWidth + leftPadding + rightPadding)
    horizontalPadding: 24
    leftPadding: icon.name !== "" ? horizontalPadding - 8 : horizontalPadding

    contentItem: Item {
        id: middle

        readonly property real symbolRoom: symbol.visible ? symbol.width + content.spacing : 0
        // A long word first takes of the room at both sides before it becomes smaller.
        readonly property real labelRoom: Math.max(width, button.width - 24) - symbolRoom

        implicitWidth: symbolRoom + label.implicitWidth
        implicitHeight: label.implicitHeight

        Row {
            id: content

            anchors.centerIn: parent
            anchors.horizontalCenterOffset: width > middle.width ? (button.rightPadding - button.leftPadding) / 2 : 0
            spacing: 8

            Icon {
                id: symbol
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: button.icon.name
                size: 18
                color: button.shownInkColor
            }
            Label {
                id: label
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, middle.labelRoom)
                text: button.text
                size: button.textSize
                font.weight: button.textWeight
                color: button.shownInkColor
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
                shrinks: true
            }
        }
    }
}
