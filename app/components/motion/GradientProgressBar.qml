import QtQuick
import Tessellane.Components

// A bar for work of unknown length.
Rectangle {
    id: bar

    property real phase: 0
    readonly property real segment: 0.46

    implicitHeight: 7
    radius: height / 2
    color: AppColors.panelBackground

    MovingLight {
        anchors.fill: parent
        radius: bar.radius
        from: (1 + bar.segment) * bar.phase - bar.segment
        to: from + bar.segment
        edgeColor: Qt.alpha(AppColors.accent, 0)
        middleColor: Theme.shade("#3E7DFF", "#7FB6FF")
    }

    LoopAnimation on phase { view: bar; duration: 1600 }
}
