import QtQuick
import Tessellane.Account
import Tessellane.Components

// Tells who has made something.
Item {
    id: line

    required property var author
    property real avatarSize: 18
    property real textSize: 11
    property int textWeight: 400

    implicitHeight: avatarSize

    UserAvatar {
        id: avatar
        implicitWidth: line.avatarSize
        borderWidth: 1
        user: line.author
    }
    Label {
        anchors { left: avatar.right; leftMargin: 6; right: title.left; rightMargin: 6 }
        anchors.verticalCenter: avatar.verticalCenter
        text: line.author.displayName
        size: line.textSize
        font.weight: line.textWeight
        elide: Text.ElideRight
    }
    TitleBadge {
        id: title
        anchors { right: parent.right; verticalCenter: avatar.verticalCenter }
        maximumWidth: parent.width / 2
        width: visible ? implicitWidth : 0
        title: line.author.currentTitle
    }
}
