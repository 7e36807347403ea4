import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account

// Opens the panel of the account, or leads to one.
BareButton {
    id: button

    property real size: 48
    readonly property bool signedIn: Auth.isRegisteredUser || Auth.isGuestSession

    // Whoever signs in comes back here.
    function lead(route: string) {
        Router.push(route, route === "login" ? {redirect: Router.location} : {})
    }

    focusRadius: 27
    hoverEnabled: true
    text: Texts.translate(signedIn ? "profileTitle" : "authLogin")
    Accessible.role: signedIn ? Accessible.ButtonMenu : Accessible.Button
    onClicked: {
        if (signedIn)
            Layers.open("Tessellane.Home/ProfilePanel", {parent: button}, route => { if (route) button.lead(route) })
        else
            button.lead("login")
    }

    contentItem: UserAvatar {
        implicitWidth: button.size
        user: Auth.isRegisteredUser ? Auth.state.user : undefined
        borderColor: button.hovered ? AppColors.accent : AppColors.border
    }

    Hint {
        text: button.signedIn ? button.text : Texts.translate("profileGuestTitle")
        shown: button.hovered || button.visualFocus
    }
}
