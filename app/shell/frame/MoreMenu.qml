import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Settings

// The menu of all that is no section of its own.
Item {
    id: menu

    readonly property bool signedIn: Auth.isRegisteredUser || Auth.isGuestSession

    function showAt(button: Item) {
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
        hasAccount: menu.signedIn
    }
    SignOut { id: signOut }
}
