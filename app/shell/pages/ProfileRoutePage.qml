import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.People
import Tessellane.Shell

RoutePage {
    view: ProfilePage {
        id: page
        focus: true

        leading: MenuButton {
            visible: !Metrics.isWideLayout
            implicitWidth: 40
            implicitHeight: 40
            fillColor: "transparent"
            frameColor: "transparent"
            color: page.inkColor
        }
    }
}
