import QtQuick
import Tessellane.Components

// Three small squares in the signal colours, before a title.
Row {
    id: marker

    property real size: 14

    spacing: 4

    Repeater {
        model: [BlockColors.pink, BlockColors.yellow, BlockColors.cyan]

        BlockBox {
            required property color modelData

            width: marker.size
            height: marker.size
            color: modelData
            frameWidth: 1
            frameColor: BlockColors.inkOnSignal
            hasShadow: false
        }
    }
}
