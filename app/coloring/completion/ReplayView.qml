import QtQuick
import Tessellane.Coloring
import Tessellane.Community
import Tessellane.Components

// The finished picture, which first is coloured once more before the eyes of the player.
Loader {
    id: view

    // A ColoringRecord.
    required property var record
    required property ColoringReplay replay
    required property size maximumSize
    // A huge one would only stutter.
    readonly property bool isMoving: !Motion.reduced && replay.total < 1000000
    readonly property real ratio: record.gridCols > 0 && record.gridRows > 0 ? record.gridCols / record.gridRows : 1

    width: Math.min(maximumSize.width, maximumSize.height * ratio)
    height: width / ratio
    sourceComponent: replay.total > 0 ? film : preview

    Component {
        id: film

        PictureView {
            image: view.replay.image
            fit: PictureView.Contain
            radius: 8
            Accessible.role: Accessible.Graphic
            Accessible.name: view.record.title

            NumberAnimation {
                target: view.replay
                property: "shown"
                from: 0
                to: view.replay.total
                duration: view.isMoving ? Math.max(2000, Math.min(8 * to, 5000)) : 0
                running: true
            }
        }
    }
    Component {
        id: preview
        ArtworkCover {
            radius: 8
            artwork: ({previewUrl: view.record.coloringPreviewUrl || view.record.previewUrl})
        }
    }
}
