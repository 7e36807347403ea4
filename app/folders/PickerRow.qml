import QtQuick
import Tessellane.Components

// A folder to go to, or what else can be done at its place.
ChoiceRow {
    id: row

    property color inkColor: AppColors.textPrimary
    property string detail
    property string endIcon

    horizontalPadding: 12
    verticalPadding: 10
    radius: 16
    Accessible.description: detail

    contentItem: Item {
        implicitHeight: 42

        Rectangle {
            id: box
            width: 42
            height: 42
            radius: 12
            color: AppColors.panelBackground

            Icon {
                anchors.centerIn: parent
                name: row.icon.name
                size: 22
                color: row.inkColor === AppColors.textPrimary ? AppColors.accent : row.inkColor
            }
        }
        Column {
            anchors { left: box.right; right: end.left; verticalCenter: parent.verticalCenter }
            anchors.leftMargin: 12
            anchors.rightMargin: 8
            spacing: 2

            Label {
                width: parent.width
                text: row.text
                size: 14.5
                leading: 1.3
                font.weight: 700
                color: row.inkColor
                elide: Text.ElideRight
            }
            Label {
                width: parent.width
                visible: text !== ""
                text: row.detail
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        Icon {
            id: end
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            name: row.endIcon
            size: 20
            color: AppColors.textSecondary
        }
    }
}
