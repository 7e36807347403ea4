import QtQuick
import Tessellane.Components

// Stands for the works of a SortableList while there are none.
Loader {
    id: stage

    required property PagedList works
    required property Component emptyView

    active: works.content !== PagedList.Items
    focus: active
    sourceComponent: [loading, failed, emptyView][works.content]

    Component {
        id: loading
        Item { ProgressRing { anchors.centerIn: parent; size: 36 } }
    }
    Component {
        id: failed
        LoadFailedView {
            topPadding: 60
            failure: stage.works.failure
            onRetry: stage.works.refresh()
        }
    }
}
