import QtQuick
import Tessellane.Components
import Tessellane.Forum

// What fits a notification: to like back, to answer, or only what it belongs to. And a way to get rid of it.
Item {
    id: actions

    required property var notification
    required property NotificationList list
    readonly property string type: notification.type
    readonly property bool isComment: NotificationLooks.comments.includes(type)
    readonly property bool isLike: NotificationLooks.likes.includes(type)
    readonly property bool isLiked: notification.isAboutComment ? notification.isCommentLiked : notification.isLiked
    readonly property bool canLike: notification.isAboutComment
        ? notification.commentId !== 0
        : isLike && notification.targetType === "artwork" && notification.targetId !== 0

    signal removed()

    implicitHeight: Math.max(chips.height, removal.height)

    component Chip: PlainButton {
        id: chip

        property alias symbol: icon.name
        property color symbolColor: color
        property bool isOn: false

        implicitHeight: 28
        horizontalPadding: 12
        color: AppColors.textSecondary
        fillColor: AppColors.tint(color)
        disabledColor: symbolColor

        contentItem: Row {
            spacing: 6

            Icon {
                id: icon
                anchors.verticalCenter: parent.verticalCenter
                outlined: !chip.isOn
                size: 16
                color: chip.symbolColor
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: chip.text
                size: 12
                font.weight: 600
                color: chip.color
            }
        }
    }

    Flow {
        id: chips
        anchors { left: parent.left; right: removal.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
        spacing: 8

        Chip {
            readonly property color tone: NotificationLooks.tone(actions.type)

            visible: actions.canLike || actions.isLike
            enabled: actions.canLike
            symbol: actions.notification.isAboutComment ? "thumb_up" : actions.isLiked ? "favorite" : "favorite_border"
            isOn: actions.isLiked
            // Letters in the plain tone could not be read.
            color: isOn && actions.isComment ? Qt.tint(tone, Qt.alpha(AppColors.textPrimary, 0.5))
                                             : AppColors.textSecondary
            symbolColor: isOn || actions.isLike ? tone : color
            text: Texts.translate(actions.isLike ? NotificationLooks.likeKey(actions.type) : "notifLike")
            Accessible.description: actions.isLike ? Texts.translate("notifLike") : "" // what a press does
            Accessible.checkable: true
            Accessible.checked: actions.isLiked
            onClicked: actions.list.like(actions.notification)
        }
        Chip {
            visible: actions.isComment
            symbol: "chat_bubble_outline"
            text: Texts.translate("notifReply")
            onClicked: actions.list.answer(actions.notification)
        }
        ToneLabel {
            visible: !actions.isLike && !actions.isComment
            text: Texts.translate(NotificationLooks.categoryKey(actions.type))
            textSize: 11
            tone: AppColors.textSecondary
        }
    }
    IconButton {
        id: removal
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        implicitWidth: 28
        implicitHeight: 28
        iconSize: 17
        icon.name: "delete_outline"
        text: Texts.translate("notifDelete")
        onClicked: actions.removed()
    }
}
