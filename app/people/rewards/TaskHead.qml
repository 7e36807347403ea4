import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The first line of a card.
RowLayout {
    property alias symbol: icon.symbol
    property alias text: label.text
    property alias chip: end.data

    spacing: 10

    IconBadge { id: icon; implicitWidth: 38; implicitHeight: 38; radius: 12 }
    Label {
        id: label
        Layout.fillWidth: true
        size: 16
        font.weight: 800
        wrapMode: Text.Wrap
        Accessible.role: Accessible.Heading
    }
    Item { id: end; implicitWidth: childrenRect.width; implicitHeight: childrenRect.height }
}
