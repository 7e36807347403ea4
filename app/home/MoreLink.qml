import QtQuick
import Tessellane.Components

// Leads from a section to all of it.
BareButton {
    id: link

    implicitHeight: 32
    horizontalPadding: 8
    focusRadius: 10
    hoverEnabled: true

    contentItem: Row {
        spacing: 2

        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: link.text
            size: 13
            font.weight: 600
            color: link.hovered ? AppColors.accent : AppColors.textSecondary
        }
        Icon {
            anchors.verticalCenter: parent.verticalCenter
            name: "chevron_right"
            size: 16
            color: link.hovered ? AppColors.accent : AppColors.textSecondary
        }
    }
}
