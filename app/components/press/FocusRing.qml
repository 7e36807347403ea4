import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Shows which control the keyboard acts on; lies inside that control.
Rectangle {
    required property T.Control control
    property real gap: 3
    property color inkColor: AppColors.accent

    anchors {
        fill: control.background ? parent : control.contentItem
        margins: -gap
    }
    z: 1
    visible: control.visualFocus
    color: "transparent"
    border { width: 2; color: inkColor }
}
