import QtQuick
import Tessellane.Ai
import Tessellane.Components

// A title with a symbol on a small square.
Row {
    id: header

    required property string symbol
    required property string text
    property color color: AiColors.accentText

    spacing: 10

    Rectangle {
        width: 26
        height: 26
        radius: 8
        color: Qt.alpha(header.color, 0.16)

        Icon { anchors.centerIn: parent; name: header.symbol; size: 16; color: header.color }
    }
    Label {
        width: header.width - 36
        height: Math.max(26, implicitHeight)
        text: header.text
        color: AiColors.text
        font.weight: 700
        wrapMode: Text.Wrap
    }
}
