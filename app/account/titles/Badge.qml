import QtQuick
import Tessellane.Components

// A few words in a pill.
Surface {
    id: badge

    property alias text: label.text
    property color tone: AppColors.accent
    property color inkColor: tone
    property real maximumWidth: Infinity

    implicitWidth: Math.min(maximumWidth, label.implicitWidth + 16)
    implicitHeight: 20
    radius: height / 2
    color: AppColors.tint(tone)
    borderWidth: 1
    borderColor: Qt.alpha(tone, 0.45)

    Label {
        id: label
        anchors.centerIn: parent
        width: Math.min(implicitWidth, badge.width - 14)
        size: 11
        font.weight: 700
        color: badge.inkColor
        elide: Text.ElideRight
    }
}
