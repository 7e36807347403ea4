import QtQuick
import Tessellane.Components

Rectangle {
    color: Theme.pageBackground
    Row {
        anchors.centerIn: parent
        Icon { name: "grid_view"; size: 40 }
        Icon { name: "home"; outlined: true; size: 40 }
        Label { text: Texts.translate("appTitle"); size: 25; font.weight: 900 }
    }
}
