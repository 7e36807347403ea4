import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.Shell

RoutePage {
    id: route

    property int section: 0 // stays in another language

    sourceComponent: HomePage {
        readonly property string title: Texts.translate("tabHome")

        focus: true
        onSectionChanged: route.section = section
        Component.onCompleted: section = route.section
    }
}
