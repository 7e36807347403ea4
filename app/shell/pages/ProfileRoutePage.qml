import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.People
import Tessellane.Shell

RoutePage {
    sourceComponent: ProfilePage {
        focus: true
        leading: Metrics.isWideLayout ? null : menu

        Component { id: menu; MenuButton {} }
    }
}
