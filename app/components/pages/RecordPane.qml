import QtQuick
import Tessellane.Components

// Fills a page with a ShownRecord once that is there: `RecordPane { shown: topic; ColumnPane { … } }`. Until then it
// tells that it loads, or why it can't be seen. Whoever looks at it when it is deleted goes back.
Loader {
    id: pane

    required property ShownRecord shown
    default property Component content
    // Names what could not be loaded.
    property string missing
    // The key of the text that tells that it has been deleted.
    property string goneKey: "apiNotFound"
    // A page that closes stays as it is.
    property int stage: ShownRecord.Loading

    anchors.fill: parent
    focus: true
    sourceComponent: [loading, failed, content][stage]

    Binding on stage { when: pane.enabled; value: pane.shown.content; restoreMode: Binding.RestoreNone }
    Connections {
        target: pane.shown
        function onRemoved() {
            if (pane.enabled)
                Router.back()
        }
    }

    Component {
        id: loading
        Item { LoadingAnimation { anchors.centerIn: parent } }
    }
    Component {
        id: failed
        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                failure: pane.shown.loading.failure || pane.goneKey
                missing: pane.missing
                onRetry: pane.shown.load()
            }
        }
    }
}
