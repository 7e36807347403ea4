import QtQuick
import Tessellane.Components

// A ring that turns while something of unknown length goes on.
Arc {
    id: ring

    property real size: 24

    implicitWidth: size
    implicitHeight: size
    color: AppColors.accent
    thickness: Math.max(2, size / 10)
    sweep: 0.7

    LoopAnimation on start { view: ring; duration: 1000 }
}
