import QtQuick
import Tessellane.Components

// How many credits something brings.
Rectangle {
    id: chip

    property alias symbol: icon.name
    property alias text: label.text

    implicitWidth: row.width + 16
    implicitHeight: 24
    radius: 12
    color: AppColors.warningSoft
    border.color: Qt.alpha(AppColors.warning, 0.25)

    Row {
        id: row
        anchors.centerIn: parent
        spacing: 4

        Icon {
            id: icon
            anchors.verticalCenter: parent.verticalCenter
            name: "star"
            size: 13
            color: AppColors.warning
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            size: 12
            font.weight: 800
            color: AppColors.warning
        }
    }
}
