import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.Shell

RoutePage {
    view: FocusScope {
        focus: true

        DesktopContentBackdrop {
            anchors.fill: parent
            opacity: ShellColors.decoration
            visible: Metrics.isWideLayout && opacity > 0
        }
        HomePage {
            anchors.fill: parent
            focus: true
        }
    }
}
