import QtQuick
import Tessellane.Components

// Two short strokes that make a title ring out.
Item {
    id: dashes

    property real size: 16

    component Dash: MarkerStroke { size: dashes.size; color: "#FF9B62" }

    implicitWidth: size
    implicitHeight: size

    Dash { from: Qt.point(0.15, 0.55); to: Qt.point(0.55, 0.1) }
    Dash { from: Qt.point(0.38, 0.78); to: Qt.point(0.9, 0.42) }
}
