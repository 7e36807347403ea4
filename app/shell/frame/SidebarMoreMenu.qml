import QtQuick
import Tessellane.Components
import Tessellane.Shell

// The sidebar's button for all that is no section of its own.
SidebarEntryTile {
    id: button

    text: Texts.translate("sidebarMore")
    symbol: "more_horiz"
    symbolSize: 21
    Accessible.role: Accessible.ButtonMenu
    onClicked: {
        menu.active = true
        menu.item.showAt(button)
    }

    // Few need it, and all that can be set comes with it.
    Loader {
        id: menu
        active: false
        source: "MoreMenu.qml"
    }
}
