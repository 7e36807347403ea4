import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Home

RoundButton {
    id: button

    icon.name: "notifications_none"
    text: Texts.translate("notifTitle")
    Accessible.description: badge.visible ? badge.count : ""
    onClicked: Router.push("notifications")

    CountBadge {
        id: badge
        anchors { right: parent.right; top: parent.top; margins: -2 }
        implicitHeight: 17
        count: Auth.state.unreadCount ?? 0
        border.color: AppColors.pageBackground
    }
}
