import QtQuick
import Tessellane.Components

// Leads to a page on the web.
PlainButton {
    id: row

    radius: 12
    implicitHeight: 52
    leftPadding: 12
    rightPadding: 12
    color: AppColors.textPrimary

    contentItem: Item {
        Surface {
            id: badge
            anchors.verticalCenter: parent.verticalCenter
            width: 30
            height: 30
            radius: 9
            color: AppColors.accentSoft

            Icon { anchors.centerIn: parent; name: row.icon.name; size: 16 }
        }
        Label {
            anchors { left: badge.right; leftMargin: 10; right: outwards.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
            text: row.text
            size: 13
            font.weight: 600
            wrapMode: Text.Wrap
        }
        Icon {
            id: outwards
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            name: "open_in_new"
            size: 15
            color: AppColors.textSecondary
        }
    }
}
