import QtQuick
import Tessellane.Components

// One line that shrinks to fit, and is cut only where it would become too small to read.
Label {
    // The width it may take.
    required property real room
    readonly property real smallestScale: 0.75

    width: Math.min(implicitWidth, room / smallestScale)
    scale: Math.min(1, room / width)
    elide: Text.ElideRight
}
