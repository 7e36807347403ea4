import QtQuick
import Tessellane.Components

// A message about something bad, in a frame.
Surface {
    id: box

    property alias text: message.text
    property alias message: message
    // What lies behind the message.
    property real endRoom: 12

    implicitHeight: Math.max(44, message.height + 24)
    radius: 12
    color: Qt.alpha(AppColors.danger, 0.08)
    borderWidth: 1
    borderColor: Qt.alpha(AppColors.danger, 0.25)
    Accessible.role: Accessible.AlertMessage
    Accessible.name: text

    Icon {
        x: 12
        anchors.verticalCenter: parent.verticalCenter
        name: "error_outline"
        size: 18
        color: AppColors.danger
    }
    Label {
        id: message
        x: 40
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - x - box.endRoom
        size: 13
        leading: 1.4
        wrapMode: Text.Wrap
    }
}
