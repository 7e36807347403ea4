import QtQuick
import Tessellane.Components

// One of a few choices side by side. The chosen one has a colour and a shadow, for which there is always room.
BlockPressable {
    id: chip

    property bool selected: false
    property color selectedColor: BlockColors.yellow

    implicitWidth: Math.ceil(label.implicitWidth) + 32
    implicitHeight: 42
    color: selected ? selectedColor : BlockColors.paper
    inkColor: label.color
    hasShadow: selected

    Label {
        id: label
        anchors.centerIn: parent
        width: parent.width - 16
        text: chip.text
        size: 12
        font { weight: 900; letterSpacing: 0.8; capitalization: Font.AllUppercase }
        color: chip.selected ? BlockColors.inkOnSignal : BlockColors.ink
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
}
