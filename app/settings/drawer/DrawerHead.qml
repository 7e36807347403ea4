import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components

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
            rightPadding: bell.visible ? 60 : 12
            radius: 12
            text: Texts.translate(Auth.isRegisteredUser ? "profileTitle" : "authLogin")
            contentItem: UserSummary {}
            onClicked: {
                // Until there is a page for it, the user finds at least what can be changed.
                const profile = Router.hasPage("profileStandalone") ? "profileStandalone" : "profileEdit"
                head.chosen(Auth.isRegisteredUser ? profile : "login")
            }
        }
        IconButton {
            id: bell
            anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            visible: Router.hasPage("notifications")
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
        visible: Router.hasPage("profileCredits")
        balance: Auth.isRegisteredUser ? Auth.state.creditBalance ?? 0 : undefined
        onClicked: head.chosen(Auth.isRegisteredUser ? "profileCredits" : "login")
    }
}
