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
        id: name
        anchors { left: avatar.right; leftMargin: 6; right: title.left; rightMargin: title.visible ? 6 : 0 }
        anchors.verticalCenter: avatar.verticalCenter
        text: line.author.displayName
        size: line.textSize
        font.weight: line.textWeight
        elide: Text.ElideRight
    }
    TitleBadge {
        id: title
        anchors { right: parent.right; verticalCenter: avatar.verticalCenter }
        // The name matters more.
        visible: text !== "" && line.avatarSize + 6 + Math.ceil(name.implicitWidth) + 6 + implicitWidth <= line.width
        maximumWidth: parent.width / 2
        width: visible ? implicitWidth : 0
        title: line.author.currentTitle
    }
}
