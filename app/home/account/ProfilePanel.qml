import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Home

// Shows who is signed in, and leads to what belongs to the account. Answers with the route to open.
Popover {
    id: panel

    readonly property bool registered: Auth.isRegisteredUser

    margins: 12
    padding: 0
    radius: 20
    y: parent.height + 8
    x: parent.width - width
    width: Math.min(windowWidth - 24, 320)
    height: Math.min(column.implicitHeight, windowHeight - 24)
    barrierColor: "#1F000000"
    transformOrigin: Item.TopRight
    onOpened: if (isOpenedByKey) column.goToEnd(false)
    enter: Transition {
        NumberAnimation { property: "opacity"; from: 0; to: 1; duration: panel.fadeTime }
        NumberAnimation {
            property: "scale"; from: Motion.reduced ? 1 : 0.95; to: 1
            duration: panel.fadeTime; easing: Motion.easeOutCubic
        }
    }

    component Line: Item {
        width: parent.width
        height: 13
        Divider { y: 6; width: parent.width }
    }
    component Entry: PopupMenuRow {
        property string symbol
        property string value

        width: parent.width
        implicitHeight: 44
        horizontalPadding: 16
        radius: 0
        entry: ({icon: symbol, iconSize: 19, label: text, valueText: value})
    }

    contentItem: MenuColumn {
        id: column
        topPadding: 16
        bottomPadding: 10

        SignedInUser {
            x: 16
            width: parent.width - 32
        }
        Item { width: 1; height: 12 }
        CreditBalanceCard {
            x: 14
            width: parent.width - 28
            onClicked: panel.closeWith("profileCredits") // by way of the sign-in page, if need be
        }
        Item { width: 1; height: 6 }
        Line {}
        Entry {
            symbol: panel.registered ? "person" : "login"
            text: Texts.translate(panel.registered ? "profileTitle" : "authLogin")
            onClicked: panel.closeWith(panel.registered ? "profileStandalone" : "login")
        }
        Entry {
            visible: panel.registered
            symbol: "edit"
            text: Texts.translate("profileEdit")
            onClicked: panel.closeWith("profileEdit")
        }
        Entry {
            visible: panel.registered
            symbol: "military_tech"
            text: Texts.translate("profileUserTitle")
            onClicked: panel.closeWith("profileTitle")
        }
        Entry {
            symbol: "emoji_events"
            text: Texts.translate("taskCenterTitle")
            onClicked: panel.closeWith("taskCenter")
        }
        Entry {
            symbol: "paid"
            text: Texts.translate("creditSidebarEntry")
            value: Auth.state.creditBalance === undefined ? ""
                : Texts.translate("creditAmount", {count: Auth.state.creditBalance})
            onClicked: panel.closeWith("profileCredits")
        }
        Entry {
            symbol: "history"
            text: Texts.translate("profileBrowseHistory")
            onClicked: panel.closeWith("profileHistory")
        }
        Column {
            width: parent.width
            visible: panel.registered

            Line {}
            Entry {
                symbol: "logout"
                text: Texts.translate("profileLogout")
                entry: ({icon: symbol, iconSize: 19, label: text, destructive: true})
                onClicked: signOut.ask()
            }
        }
    }

    SignOut { id: signOut }
}
