import QtQuick
import Tessellane.Components

// The paper under the picture of a work, or under a symbol that stands for it.
Surface {
    property alias symbol: icon.name
    property alias symbolSize: icon.size
    property color tone: AppColors.textSecondary

    implicitWidth: 52
    implicitHeight: 52
    radius: 10
    color: symbol === "" ? Theme.shade("#FBF6EE", "#D9D0C4") : Qt.alpha(tone, 0.1)

    Icon {
        id: icon
        anchors.centerIn: parent
        visible: name !== ""
        size: 20
        color: parent.tone
    }
}
