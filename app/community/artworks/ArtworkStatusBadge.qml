import QtQuick
import Tessellane.Components
import Tessellane.Community

// Tells on its picture who can see a work.
Surface {
    required property string status

    implicitWidth: label.implicitWidth + 14
    implicitHeight: 20
    radius: 10
    color: Qt.alpha(AppColors.cardBackground, 0.92)

    Label {
        id: label
        anchors.centerIn: parent
        text: ArtworkLooks.statusText(parent.status)
        size: 10.5
        font.weight: 700
        color: ArtworkLooks.statusColor(parent.status)
    }
}
