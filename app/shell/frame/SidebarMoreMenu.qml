import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account
import Tessellane.Settings
import Tessellane.Shell

// The sidebar's button for all that is no section of its own.
SidebarEntryTile {
    id: button

    readonly property bool signedIn: Auth.isRegisteredUser || Auth.isGuestSession

    function showMenu() {
        const line = {divider: true}
        const entries = [
            ...settings.shown(["quick"]), line,
            ...settings.shown(["backup", "trash", "account"]), line,
            ...settings.shown(["help"])
        ]
        if (signedIn)
            entries.push(line, {value: "logout", icon: "logout", label: Texts.translate("profileLogout"),
                                destructive: true})
        Layers.open("Tessellane.Components/PopupMenu",
                    {parent: button, minimumWidth: 248, maximumWidth: 286, entries}, handleMoreMenuSelection)
    }

    function handleMoreMenuSelection(value: var) {
        if (value === "logout")
            signOut.ask()
        else if (value)
            settings.choose(value)
    }

    SettingsEntries {
        id: settings
        hasAccount: button.signedIn
    }
    SignOut {
        id: signOut
        onConfirmed: Router.goHome()
    }

    text: Texts.translate("sidebarMore")
    symbol: "more_horiz"
    symbolSize: 21
    Accessible.role: Accessible.ButtonMenu
    onClicked: showMenu()
}
