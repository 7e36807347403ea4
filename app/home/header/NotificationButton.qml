import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Home

RoundButton {
    icon.name: "notifications_none"
    text: Texts.translate("notifTitle")
    Accessible.description: unread.told
    onClicked: Router.push("notifications")

    UnreadBadge { id: unread }
}
