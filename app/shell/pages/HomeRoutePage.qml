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
            visible: !Theme.isDark
        }
    }
    narrowView: TitleOnlyPage { titleKey: "tabHome"; isSection: true }
}
