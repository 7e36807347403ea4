import QtQuick
import Tessellane.Components

// A soft light without an edge.
Surface {
    id: blob

    property color glow

    width: 60
    height: 60
    radius: 30
    shadows: Shadow { color: blob.glow; blur: 45 }
}
