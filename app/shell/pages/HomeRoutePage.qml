import QtQuick
import Tessellane.Editor
import Tessellane.Shell

RoutePage {
    view: FocusScope {
        focus: true

        DesktopContentBackdrop {
            anchors.fill: parent
            opacity: ShellColors.decoration
            visible: opacity > 0
        }
        RecentDocuments {
            anchors.fill: parent
            focus: true
        }
    }
    narrowView: RecentDocuments { focus: true }
}
