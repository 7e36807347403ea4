import QtQuick
import Tessellane.Components

// Tells how far a document is.
Surface {
    property alias text: label.text

    implicitWidth: label.x + label.implicitWidth + 10
    implicitHeight: 24
    radius: 12
    color: AppColors.accentSoft

    Icon {
        x: 8
        anchors.verticalCenter: parent.verticalCenter
        name: "sell"
        size: 13
        color: AppColors.accentStrong
    }
    Label {
        id: label
        x: 25
        anchors.verticalCenter: parent.verticalCenter
        size: 11.5
        font.weight: 700
        color: AppColors.accentStrong
    }
}
