import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.People
import Tessellane.Shell

RoutePage {
    view: ProfilePage {
        focus: true

        leading: MenuButton { visible: !Metrics.isWideLayout }
    }
}
