import QtQuick
import Tessellane.Components

// How much of a whole something is.
Rectangle {
    id: bar

    // From 0 to 1.
    property real share: 0
    property color tone: AppColors.accent

    implicitHeight: 4
    radius: height / 2
    color: AppColors.panelBackground

    Rectangle {
        width: parent.width * Math.max(0, Math.min(bar.share, 1))
        height: parent.height
        radius: parent.radius
        color: bar.tone
    }
}
