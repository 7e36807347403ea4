import QtQuick
import Tessellane.Components

// A short remark on the picture of a card.
Surface {
    id: badge

    property string icon
    property string text
    property bool isCompact: false
    property color inkColor: AppColors.textSecondary

    width: Math.min(implicitWidth, parent.width - 12)
    implicitWidth: label.x + label.implicitWidth + (isCompact ? 4 : 6)
    implicitHeight: isCompact ? 15 : 19
    radius: 7
    color: Qt.alpha(AppColors.cardBackground, 0.92)

    Loader { // most have none
        id: symbol
        x: badge.isCompact ? 4 : 6
        anchors.verticalCenter: parent.verticalCenter
        active: badge.icon !== ""
        sourceComponent: Icon { name: badge.icon; size: badge.isCompact ? 9 : 11; color: badge.inkColor }
    }
    Label {
        id: label
        x: symbol.x + (symbol.active ? symbol.width + (text ? 3 : 0) : 0)
        width: parent.width - x - (badge.isCompact ? 4 : 6)
        anchors.verticalCenter: parent.verticalCenter
        text: badge.text
        size: badge.isCompact ? 9 : 10.5
        font.weight: 700
        color: badge.inkColor
        elide: Text.ElideRight
    }
}
