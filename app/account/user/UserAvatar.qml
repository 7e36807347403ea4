import QtQuick
import Tessellane.Components

// The picture of a user, or the first letter of the name. Without a user it stands for whoever is not signed in.
Surface {
    id: avatar

    property var user
    readonly property string address: (user?.avatar ?? "").trim()
    readonly property string name: (user?.nickname ?? "").trim() || (user?.username ?? "")
    // Without what nobody sees, such as the marks of a direction.
    readonly property string letters: name.replace(/[\s\u061C\u200B-\u200F\u202A-\u202E\u2060-\u206F]/g, "")

    implicitWidth: 48
    implicitHeight: implicitWidth
    radius: width / 2
    color: AppColors.accentSoft
    borderWidth: 2
    borderColor: AppColors.border

    Icon {
        anchors.centerIn: parent
        visible: !avatar.user || avatar.address !== ""
        name: "person"
        outlined: !avatar.user
        size: 0.5 * avatar.width
    }
    Label {
        anchors.centerIn: parent
        visible: Boolean(avatar.user) && avatar.address === ""
        text: [...avatar.letters][0]?.toUpperCase() ?? "?"
        size: 0.38 * avatar.width
        font.weight: 700
        color: AppColors.accentStrong
    }
    Loader {
        anchors { fill: parent; margins: 2 }
        active: avatar.address !== ""
        sourceComponent: NetworkImageView {
            address: avatar.address
            radius: width / 2
            opacity: ready ? 1 : 0 // the person stands there meanwhile
        }
    }
}
