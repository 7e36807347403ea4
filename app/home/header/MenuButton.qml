import QtQuick
import Tessellane.Components
import Tessellane.Home

// Leads to what a wide window has in its sidebar.
PressableIconButton {
    icon.name: "menu"
    text: Texts.translate("settingsTitle")
    Accessible.role: Accessible.ButtonMenu
    onClicked: Layers.open("Tessellane.Settings/SettingsDrawer", {}, route => {
        if (route) // whoever signs in comes back here
            Router.push(route, route === "login" ? {redirect: Router.location} : {})
    })
}
