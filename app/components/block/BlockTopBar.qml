import QtQuick
import Tessellane.Components

// The bar at the top of a page of the block kit. Its actions are ShadowIconButtons.
Rectangle {
    id: bar

    default property alias actions: end.data
    property alias title: label.text

    signal back()

    width: parent?.width ?? 0
    height: 56
    color: BlockColors.bar

    Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width
        height: 2
        color: BlockColors.frame
    }
    ShadowIconButton {
        x: 12
        y: 9
        icon.name: "arrow_back"
        text: Texts.translate("commonBack")
        onClicked: bar.back()
    }
    Label {
        id: label

        readonly property real start: 64
        readonly property real room: (end.width > 0 ? end.x - 14 : bar.width - 16) - start

        // In the middle of the bar as long as it fits there.
        x: Math.max(start, Math.min((bar.width - width) / 2, start + room - width))
        anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: -1 }
        width: Math.min(Math.ceil(implicitWidth), room)
        size: 15
        font { weight: 900; letterSpacing: 1.6; capitalization: Font.AllUppercase }
        color: BlockColors.ink
        elide: Text.ElideRight
        shrinks: true
        Accessible.role: Accessible.Heading
    }
    Row {
        id: end
        anchors { right: parent.right; rightMargin: 14 }
        y: 9
        spacing: 10
    }
}
