import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Home

// Who is signed in, and what news and credits they have. Whoever isn't finds the way to an account. The cat lies on it.
Item {
    id: head

    signal chosen(route: string)

    implicitHeight: card.y + card.height

    RotatedDecoration {
        anchors { right: parent.right; rightMargin: 6 }
        y: 16
        sticker: "task_deco_sparkle"
        size: 28
    }
    Image {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: card.top; bottomMargin: -6 }
        width: 70
        source: "qrc:/assets/images/sidebar_cat.webp"
        sourceSize.width: Math.ceil(width * Screen.devicePixelRatio)
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Card {
        id: card
        y: 64
        width: parent.width
        height: content.height
        radius: 20

        Column {
            id: content
            width: parent.width
            bottomPadding: 12

            Item {
                width: parent.width
                height: user.height

                ChoiceRow {
                    id: user
                    width: parent.width
                    horizontalPadding: 12
                    verticalPadding: 14
                    rightPadding: 60
                    radius: 20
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

                    UnreadBadge { id: unread; border.color: AppColors.cardBackground }
                }
            }
            CreditBalanceCard {
                x: 12
                width: parent.width - 24
                onClicked: head.chosen(Auth.isRegisteredUser ? "profileCredits" : "login")
            }
        }
    }
}
