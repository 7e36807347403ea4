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
            MenuButton { // in the colour of the head
                focusRadius: 20
                contentItem: Item {
                    implicitWidth: 40
                    implicitHeight: 40
                    Icon { anchors.centerIn: parent; name: "menu"; size: 24; color: profile.inkColor }
                }
            }
        }
    }
}
