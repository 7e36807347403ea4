import QtQuick
import Tessellane.Components

// The content of a section for the present layout. Another language starts it anew.
Loader {
    id: page

    required property Component wideView
    required property Component narrowView

    sourceComponent: Metrics.isWideLayout ? wideView : narrowView
    focus: true

    Connections {
        target: Language
        function onChanged() {
            page.active = false
            page.active = true
        }
    }
}
