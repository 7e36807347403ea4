import QtQuick
import Tessellane.Components
import Tessellane.Library

PressableCard {
    id: row

    required property var document
    required property int index

    focusRadius: 12
    text: Texts.patternName(document.name)
    Accessible.description: facts.text
    onClicked: LibraryActions.open(document.id)

    ShownWork { id: shown; work: row.document; countedDays: 30 }

    contentItem: Item {
        implicitHeight: 76

        Divider { width: parent.width; visible: row.index > 0 }
        CheckerBackground {
            id: picture
            anchors.verticalCenter: parent.verticalCenter
            width: 60
            height: 60
            radius: 12

            WorkPicture { anchors { fill: parent; margins: 3 } shown: shown }
        }
        Column {
            anchors { left: picture.right; leftMargin: 11; right: arrow.left; verticalCenter: parent.verticalCenter }
            spacing: 5

            Label {
                width: parent.width
                text: row.text
                font.weight: 800
                color: row.hovered ? AppColors.accent : AppColors.textPrimary
                elide: Text.ElideRight
            }
            Label {
                id: facts
                width: parent.width
                text: `${row.document.width} × ${row.document.height} · ${shown.age}`
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        Icon {
            id: arrow
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            name: "chevron_right"
            size: 17
            color: AppColors.textSecondary
        }
    }
}
