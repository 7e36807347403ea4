import QtQuick
import Tessellane.Components
import Tessellane.Home

// Leads to what a wide window has in its sidebar.
Pressable {
    id: button

    focusRadius: 12
    hoverEnabled: true
    text: Texts.translate("settingsTitle")
    Accessible.role: Accessible.ButtonMenu
    onClicked: Layers.open("Tessellane.Home/SettingsDrawer", {}, route => {
        if (route) // whoever signs in comes back here
            Router.push(route, route === "login" ? {redirect: Router.location} : {})
    })

    contentItem: RaisedFace {
        implicitWidth: 42
        implicitHeight: 42
        radius: 9
        pressed: button.looksPressed

        Icon {
            anchors.centerIn: parent
            name: "menu"
            size: 20
            color: AppColors.textPrimary
        }
    }

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}
