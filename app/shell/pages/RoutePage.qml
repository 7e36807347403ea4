import QtQuick
import Tessellane.Components

// The content of a section. Another language starts it anew.
Loader {
    id: page

    required property Component view
    required property string title

    sourceComponent: view
    focus: true

    Connections {
        target: Language
        function onChanged() {
            page.active = false
            page.active = true
        }
    }
}
