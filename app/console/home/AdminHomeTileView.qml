import QtQuick
import Tessellane.Components

// Leads to a page of the console.
BareButton {
    id: tile

    property color tone
    // How much waits there.
    property int count: 0

    implicitHeight: 48
    focusRadius: 14
    hoverEnabled: true
    leftPadding: 12
    rightPadding: 6
    Accessible.description: count > 0 ? String(count) : ""

    background: Surface {
        radius: 12
        color: AppColors.tint(tile.tone)
        borderWidth: 1
        borderColor: Qt.alpha(tile.tone, tile.hovered ? 0.8 : 0.35)
    }
    contentItem: Row {
        spacing: 8

        Icon {
            anchors.verticalCenter: parent.verticalCenter
            name: tile.icon.name
            size: 20
            color: tile.tone
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: tile.availableWidth - 28 - (badge.visible ? badge.width + 8 : 0)
            height: 40
            text: tile.text
            font.weight: 700
            wrapMode: Text.WordWrap
            fontSizeMode: Text.Fit // no word is broken
        }
        CountBadge {
            id: badge
            anchors.verticalCenter: parent.verticalCenter
            implicitHeight: 18
            textSize: 11
            count: tile.count
        }
    }
}
