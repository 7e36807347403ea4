import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// What a line of a form is about, and the control for it: beside it, or below where there is little room.
GridLayout {
    id: row

    default property alias control: place.data
    property alias symbol: icon.name
    property alias text: label.text

    columns: width < 440 ? 1 : 2
    columnSpacing: 16
    rowSpacing: 8

    RowLayout {
        Layout.fillWidth: row.columns === 1
        Layout.preferredWidth: 140
        spacing: 8

        Icon { id: icon; size: 20 }
        Label {
            id: label
            Layout.fillWidth: true
            font.weight: 600
            wrapMode: Text.Wrap
        }
    }
    Column {
        id: place
        Layout.fillWidth: true
    }
}
