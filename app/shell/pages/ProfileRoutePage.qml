import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.People
import Tessellane.Shell

RoutePage {
    sourceComponent: ProfilePage {
        id: profile
        focus: true
        leading: Metrics.isWideLayout ? null : menu

        Component {
            id: menu
            IconButton {
                icon.name: "menu"
                color: profile.inkColor
                text: Texts.translate("settingsTitle")
                Accessible.role: Accessible.ButtonMenu
                onClicked: SideMenu.open()
            }
        }
    }
}
