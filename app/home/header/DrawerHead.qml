import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Home

// Who is signed in, and what news and credits they have. Whoever isn't finds the way to an account.
Column {
    id: head

    signal chosen(route: string)

    spacing: 4

    Item {
        width: parent.width
        height: user.height

        ChoiceRow {
            id: user
            width: parent.width
            horizontalPadding: 12
            verticalPadding: 12
            rightPadding: 60
            radius: 12
            text: Texts.translate(Auth.isRegisteredUser ? "profileTitle" : "authLogin")
            contentItem: SignedInUser {}
            onClicked: head.chosen(Auth.isRegisteredUser ? "profileStandalone" : "login")
        }
        IconButton {
            anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            icon.name: "notifications_none"
            text: Texts.translate("notifTitle")
            Accessible.description: unread.told
            onClicked: head.chosen("notifications")

            UnreadBadge { id: unread }
        }
    }
    CreditBalanceCard {
        x: 12
        width: parent.width - 24
        onClicked: head.chosen(Auth.isRegisteredUser ? "profileCredits" : "login")
    }
}
