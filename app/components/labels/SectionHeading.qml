import QtQuick
import Tessellane.Components

// Begins a part of a form, with a symbol on a tile.
Row {
    property alias symbol: badge.symbol
    property alias tone: badge.tone
    property alias text: label.text

    spacing: 10

    IconBadge { id: badge }
    Label {
        id: label
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - badge.width - parent.spacing
        size: 17
        font.weight: 800
        wrapMode: Text.Wrap
        Accessible.role: Accessible.Heading
        Accessible.name: text
    }
}
