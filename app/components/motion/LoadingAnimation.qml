import QtQuick
import Tessellane.Components

// The program's own sign that something is being loaded.
BeadDance {
    id: animation

    property real size: 24

    implicitWidth: size
    implicitHeight: size
    color: AppColors.accent

    LoopAnimation on phase { view: animation; duration: 1333 }
}
