import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Names a section of the page.
RowLayout {
    property alias symbol: icon.name
    property alias text: label.text

    spacing: 8

    Icon { id: icon; size: 20 }
    Label {
        id: label
        Layout.fillWidth: true
        size: 15
        font.weight: 800
        Accessible.role: Accessible.Heading
        elide: Text.ElideRight
        shrinks: true
    }
}
