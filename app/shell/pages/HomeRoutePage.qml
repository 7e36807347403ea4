import QtQuick
import Tessellane.Components
import Tessellane.Shell

RoutePage {
    view: TitleOnlyPage {
        titleKey: "tabHome"
        isSection: true

        DesktopContentBackdrop {
            anchors.fill: parent
            z: -1
            opacity: ShellColors.decoration
            visible: opacity > 0
        }
    }
    narrowView: TitleOnlyPage { titleKey: "tabHome"; isSection: true }
}
