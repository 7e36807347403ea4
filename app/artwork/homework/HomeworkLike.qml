import QtQuick
import Tessellane.Community
import Tessellane.Components

Pressable {
    id: button

    required property ShownHomework shown
    // Stands there while nobody likes it.
    property string invitation
    readonly property var homework: shown.record
    readonly property color inkColor: homework.isLiked ? Theme.shade("#C2185B", "#FF8CB0") : AppColors.textSecondary

    text: Texts.translate("homeworkLike")
    focusRadius: 14
    Accessible.checkable: true
    Accessible.checked: homework.isLiked
    Accessible.description: homework.likesCount
    onClicked: shown.toggleLike()

    contentItem: Row {
        spacing: 4

        Icon {
            height: 28
            name: button.homework.isLiked ? "favorite" : "favorite_border"
            size: 16
            color: button.inkColor
        }
        Label {
            height: 28
            visible: text !== ""
            text: button.homework.likesCount > 0 ? button.homework.likesCount : button.invitation
            size: 12
            font.weight: 600
            color: button.inkColor
        }
    }
}
