import QtQuick
import Tessellane.Components

// Begins a part of a form.
Row {
    property alias symbol: badge.symbol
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
