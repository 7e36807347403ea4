import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.Shell

RoutePage {
    id: route

    property int section: 0 // stays in another language

    sourceComponent: FocusScope {
        readonly property string title: Texts.translate("tabHome")

        focus: true

        DesktopContentBackdrop {
            anchors.fill: parent
            opacity: Theme.decoration
            visible: Metrics.isWideLayout && opacity > 0
        }
        HomePage {
            anchors.fill: parent
            focus: true
            onSectionChanged: route.section = section
            Component.onCompleted: section = route.section
        }
    }
}
