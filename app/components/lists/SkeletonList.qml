import QtQuick
import Tessellane.Components

// Stands for the rows of a list while they load.
ShimmerScope {
    id: skeleton

    property int rows: 6
    property int columns: 1
    property real gap: 12

    implicitHeight: grid.height

    Grid {
        id: grid
        columns: skeleton.columns
        columnSpacing: skeleton.gap

        Repeater {
            model: skeleton.rows

            Item {
                width: (skeleton.width - (skeleton.columns - 1) * skeleton.gap) / skeleton.columns
                height: 56

                SkeletonBlock { id: picture; width: 40; height: 40; radius: 20 }
                SkeletonBlock {
                    anchors { left: picture.right; leftMargin: 12; right: parent.right }
                    y: 4
                    height: 12
                    radius: 8
                }
                SkeletonBlock {
                    anchors { left: picture.right; leftMargin: 12 }
                    y: 24
                    width: Math.min(180, parent.width - 52)
                    height: 11
                    radius: 8
                }
            }
        }
    }
}
