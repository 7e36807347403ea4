import QtQuick
import Tessellane.Api
import Tessellane.Components

// Leads administrators to their pages, and tells how many suggestions wait for them.
IconButton {
    visible: Auth.state.user?.role === "admin"
    icon.name: "shield"
    text: Texts.translate("profileAdminBackend")
    Accessible.description: badge.count || ""
    onClicked: Router.push("administration")

    CountBadge {
        id: badge
        anchors { top: parent.top; right: parent.right }
        implicitHeight: 17
        textSize: 10
        border.color: AppColors.pageBackground
        count: parent.visible ? Suggestions.summary.value?.pending ?? 0 : 0
    }
}
