import QtQuick
import Tessellane.Components

// A message in a frame, in the colour of what it is about.
Surface {
    id: notice

    property alias text: message.text
    property alias message: message
    property alias symbol: icon.name
    property color tone: AppColors.danger
    // For what lies behind the message.
    property real endRoom: 12

    implicitHeight: Math.max(44, message.height + 24)
    radius: 12
    color: AppColors.tint(tone)
    borderWidth: 1
    borderColor: Qt.alpha(tone, 0.25)
    Accessible.role: Accessible.AlertMessage
    Accessible.name: text

    Icon {
        id: icon
        x: 12
        anchors.verticalCenter: parent.verticalCenter
        name: "error_outline"
        size: 18
        color: notice.tone
    }
    Label {
        id: message
        x: 40
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - x - notice.endRoom
        size: 13
        leading: 1.4
        wrapMode: Text.Wrap
    }
}
