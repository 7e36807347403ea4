import QtQuick
import Tessellane.Components

// A button of the block kit, with a symbol, a caption or both.
BlockPressable {
    id: button

    property string caption: text
    property alias captionSize: label.size
    property alias captionFont: label.font
    property real iconSize: 16
    property color fill: BlockColors.paper
    property color captionColor: BlockColors.ink
    property real margin: 14
    readonly property bool isOff: !enabled && !loading
    readonly property color shownColor: isOff ? Qt.alpha(BlockColors.ink, 0.38) : captionColor

    implicitWidth: Math.ceil(row.symbolRoom + label.implicitWidth) + 2 * margin
    implicitHeight: 42
    color: isOff ? BlockColors.faded : fill
    inkColor: captionColor

    Row {
        id: row

        readonly property real symbolRoom: symbol.visible ? symbol.width + (button.caption ? spacing : 0) : 0

        anchors.centerIn: parent
        spacing: button.iconSize > 16 ? 8 : 6
        opacity: button.loading ? 0 : 1

        Icon {
            id: symbol
            anchors.verticalCenter: parent.verticalCenter
            visible: name !== ""
            name: button.icon.name
            size: button.iconSize
            color: button.shownColor
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            visible: text !== ""
            width: Math.min(Math.ceil(implicitWidth), button.width - row.symbolRoom - 16)
            text: button.caption
            size: 12
            font { weight: 900; letterSpacing: 0.4 }
            color: button.shownColor
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideRight
            shrinks: true
        }
    }
    Loader {
        anchors.centerIn: parent
        active: button.loading
        sourceComponent: ProgressRing { size: button.iconSize + 2; color: button.captionColor }
    }
}
