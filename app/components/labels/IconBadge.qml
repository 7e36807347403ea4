import QtQuick
import Tessellane.Components

// A symbol on a small tile in a pale tone of its colour.
Surface {
    property alias symbol: icon.name
    property color tone: AppColors.accent

    implicitWidth: 32
    implicitHeight: 32
    radius: 10
    color: Qt.alpha(tone, 0.14)

    Icon {
        id: icon
        anchors.centerIn: parent
        size: 0.6 * parent.width
        color: parent.tone
    }
}
