import QtQuick
import Tessellane.Components
import Tessellane.Console

// One figure of the dashboard.
Rectangle {
    id: card

    property alias symbol: icon.name
    property color tone
    property string label
    property string value
    property string footnote

    implicitHeight: column.height + 24
    radius: 12
    color: Qt.alpha("white", 0.06)
    border { width: 1; color: Qt.alpha(tone, 0.4) }

    Column {
        id: column
        x: 12
        y: 12
        width: parent.width - 24
        spacing: 4

        Row {
            width: parent.width
            spacing: 6

            Icon { id: icon; size: 16; color: card.tone }
            DashboardLabel { width: parent.width - icon.width - 6; text: card.label }
        }
        Label {
            width: parent.width
            text: card.value
            size: 22
            font.weight: 900
            color: card.tone
            shrinks: true
        }
        DashboardLabel { width: parent.width; visible: text !== ""; text: card.footnote; size: 11 }
    }
}
