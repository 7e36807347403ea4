import QtQuick
import Tessellane.Components

// A symbol over its caption, one of several side by side.
PlainButton {
    id: tile

    color: AppColors.textPrimary
    radius: 12
    implicitHeight: 56
    opacity: enabled ? 1 : 0.45

    contentItem: Item {
        implicitWidth: caption.implicitWidth

        Column {
            anchors.centerIn: parent
            width: parent.width
            spacing: 4

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                name: tile.icon.name
                size: 22
                color: tile.inkColor
            }
            Label {
                id: caption
                width: parent.width
                text: tile.text
                size: 12
                color: tile.inkColor
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
                shrinks: true
            }
        }
    }
}
