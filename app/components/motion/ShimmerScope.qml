import QtQuick
import Tessellane.Components

// All skeleton blocks inside shimmer in step.
Item {
    id: scope

    property real phase: 0

    LoopAnimation on phase { view: scope; duration: 1400 }
}
