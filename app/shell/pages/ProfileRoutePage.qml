import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.People
import Tessellane.Shell

RoutePage {
    title: Texts.translate("profileTitle")
    view: ProfilePage {
        focus: true
        leading: Metrics.isWideLayout ? null : menu

        Component { id: menu; MenuButton {} }
    }
}
