import QtQuick
import Tessellane.Account
import Tessellane.Components

// Leads to what others have done, and tells how much of it is new.
IconButton {
    icon.name: "notifications_none"
    text: Texts.translate("notifTitle")
    Accessible.description: unread.told
    onClicked: Router.push("notifications")

    UnreadBadge { id: unread }
}
