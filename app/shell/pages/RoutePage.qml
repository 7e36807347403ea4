import QtQuick
import Tessellane.Components

// The content of a section. Another language starts it anew, and so does another layout that has a view of its own.
Loader {
    id: page

    required property Component view
    property Component narrowView: view

    sourceComponent: Metrics.isWideLayout ? view : narrowView
    focus: true

    Connections {
        target: Language
        function onChanged() {
            page.active = false
            page.active = true
        }
    }
}
