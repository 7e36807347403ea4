import QtQuick
import Tessellane.Editor

// Stands alone over the canvas: the way out, or what brings back a panel that was put away.
PanelCard {
    id: card

    property alias symbol: button.icon.name
    property alias text: button.text
    property alias scheme: button.scheme

    signal clicked()

    implicitWidth: 44
    implicitHeight: 44
    radius: 22

    PanelButton {
        id: button
        anchors.centerIn: parent
        onClicked: card.clicked()
    }
}
