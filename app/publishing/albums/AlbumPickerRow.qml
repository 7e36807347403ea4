import QtQuick
import Tessellane.Components

// An album to choose, or none of them.
ChoiceRow {
    id: row

    property string detail
    property bool selected: false
    readonly property bool isAlbum: icon.name === "folder"

    horizontalPadding: 10
    verticalPadding: 8
    radius: 12
    fill: selected ? AppColors.accentSoft : "transparent"
    Accessible.description: detail
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Item {
        implicitHeight: Math.max(40, texts.height)

        Surface {
            id: box
            anchors.verticalCenter: parent.verticalCenter
            width: 38
            height: 38
            radius: 12
            color: row.isAlbum ? Theme.shade("#FFF1CC", "#4A3B1E") : AppColors.panelBackground

            Icon {
                anchors.centerIn: parent
                name: row.icon.name
                size: 20
                color: row.isAlbum ? Theme.shade("#D69A1E", "#E0B050") : AppColors.textSecondary
            }
        }
        Column {
            id: texts
            anchors { left: box.right; right: check.left; verticalCenter: parent.verticalCenter; margins: 12 }
            spacing: 2

            Label {
                width: parent.width
                text: row.text
                size: 14
                font.weight: 700
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label {
                width: parent.width
                text: row.detail
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        Icon {
            id: check
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            visible: row.selected
            name: "check_circle"
            size: 20
            color: AppColors.accent
        }
    }
}
