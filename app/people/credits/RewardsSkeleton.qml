import QtQuick
import Tessellane.Components

// Stands for cards of these heights while they load.
ShimmerScope {
    id: skeleton

    property var heights: []

    implicitHeight: column.height

    Column {
        id: column
        width: parent.width
        spacing: 12

        Repeater {
            model: skeleton.heights
            SkeletonBlock {
                required property int modelData

                width: parent.width
                height: modelData
                radius: 18
            }
        }
    }
}
