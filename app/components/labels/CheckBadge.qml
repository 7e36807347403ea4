import QtQuick
import Tessellane.Components

// Lies over the corner of a tile that is chosen.
Rectangle {
    property real size: 18

    implicitWidth: size
    implicitHeight: size
    radius: size / 2
    color: AppColors.accent
    border { width: 1.5; color: AppColors.noteBackground }

    Icon {
        anchors.centerIn: parent
        name: "check"
        size: 0.65 * parent.size
        color: AppColors.textOnAccent
    }
}
