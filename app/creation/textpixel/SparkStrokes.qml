import QtQuick
import Tessellane.Components

// Three strokes that fly off the upper left corner of a card.
Item {
    id: strokes

    component Spark: MarkerStroke { size: strokes.width; height: 3; color: "#F6BE4F" }

    width: 22
    height: 22

    Spark { from: Qt.point(0.58, 0.08); to: Qt.point(0.78, 0.42) }
    Spark { from: Qt.point(0.14, 0.34); to: Qt.point(0.54, 0.6) }
    Spark { from: Qt.point(0.06, 0.78); to: Qt.point(0.46, 0.82) }
}
