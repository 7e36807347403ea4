import QtQuick
import Tessellane.Components

// The heading of a part of the page, after a square in a colour.
Row {
    property alias text: label.text
    property alias color: swatch.color

    spacing: 10

    Rectangle {
        id: swatch
        anchors.verticalCenter: parent.verticalCenter
        width: 14
        height: 14
        border { width: 2; color: BlockColors.ink }
    }
    Label {
        id: label
        width: Math.min(Math.ceil(implicitWidth), parent.width - swatch.width - parent.spacing)
        size: 14
        font { weight: 900; letterSpacing: 1.4; capitalization: Font.AllUppercase }
        color: BlockColors.ink
        elide: Text.ElideRight
        Accessible.role: Accessible.Heading
    }
}
