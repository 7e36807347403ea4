import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account

// Who is signed in, or why one should.
Item {
    id: summary

    readonly property var user: Auth.isRegisteredUser ? Auth.state.user : undefined

    implicitHeight: Math.max(avatar.height, texts.height)

    UserAvatar {
        id: avatar
        anchors.verticalCenter: parent.verticalCenter
        implicitWidth: 46
        user: summary.user
    }
    Column {
        id: texts
        anchors {
            left: avatar.right; leftMargin: 12
            right: parent.right
            verticalCenter: parent.verticalCenter
        }
        spacing: 3

        Label {
            width: parent.width
            text: summary.user ? avatar.name : Texts.translate("profileTitle")
            size: 16
            font.weight: 900
            elide: Text.ElideRight
        }
        TitleBadge {
            maximumWidth: parent.width
            title: summary.user ? Auth.state.currentTitle : undefined
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: !summary.user ? Texts.translate("profileGuestTip")
                                : summary.user.publicId ? "ID " + summary.user.publicId : ""
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
