import QtQuick
import Tessellane.Components

// The page of a section. Another language starts it anew.
Loader {
    id: page

    readonly property string title: item?.title ?? ""

    focus: true

    Connections {
        target: Language
        function onChanged() {
            page.active = false
            page.active = true
        }
    }
}
