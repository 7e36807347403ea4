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
        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width, 420)
                failure: stage.works.failure
                onRetry: stage.works.refresh()
            }
        }
    }
}
