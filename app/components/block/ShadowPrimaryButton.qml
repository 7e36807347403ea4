import QtQuick
import Tessellane.Components

// The main action on a board or in a dialog of the block kit: violet as all main buttons, or in a signal colour.
ShadowPressButton {
    id: button

    property color signalColor: "transparent"
    readonly property bool isMain: signalColor.a === 0

    implicitHeight: 48
    depth: 4
    margin: 24
    iconSize: 18
    fill: signalColor
    gradient: isMain && !isOff ? violet : null
    captionColor: isMain ? "white" : BlockColors.inkOnSignal
    captionSize: 15
    captionFont { letterSpacing: 1.2; capitalization: Font.AllUppercase }

    Gradient {
        id: violet
        orientation: Gradient.Horizontal
        GradientStop { position: 0; color: AppColors.mainGradient[0] }
        GradientStop { position: 1; color: AppColors.mainGradient[1] }
    }
}
