import QtQuick
import Tessellane.Api
import Tessellane.Components

// How many notifications the user has not read, at the corner of the button that leads to them.
CountBadge {
    readonly property string told: count > 0 ? count : ""

    anchors { top: parent.top; right: parent.right }
    implicitHeight: 17
    textSize: 10
    border.color: AppColors.pageBackground
    count: Auth.isRegisteredUser ? Auth.state.unreadCount ?? 0 : 0
}
