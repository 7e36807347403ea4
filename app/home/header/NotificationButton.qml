import QtQuick
import Tessellane.Components
import Tessellane.Home

RoundButton {
    icon.name: "notifications_none"
    text: Texts.translate("notifTitle")
    onClicked: Router.push("notifications")
}
