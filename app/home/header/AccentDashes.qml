import QtQuick
import Tessellane.Components

// Two short strokes that make a title ring out. Flipped, they stand at its opposite corner.
Item {
    id: dashes

    property real size: 16
    property bool flipped: false

    component Dash: MarkerStroke { size: dashes.size; color: "#FF9B62" }

    implicitWidth: size
    implicitHeight: size
    rotation: flipped ? 180 : 0

    Dash { from: Qt.point(0.15, 0.55); to: Qt.point(0.55, 0.1) }
    Dash { from: Qt.point(0.38, 0.78); to: Qt.point(0.9, 0.42) }
}
