import QtQuick
import Tessellane.Components

// Draws the eye to the step that makes a change take effect.
BareButton {
    id: chip

    property real phase: 0
    // Swells and fades once in a phase.
    readonly property real glow: Motion.reduced ? 0 : (1 - Math.cos(2 * Math.PI * phase)) / 2
    readonly property color inkColor: "#10312D"

    implicitHeight: 26
    scheme: WorkspaceColors
    focusRadius: 16
    horizontalPadding: 12
    scale: 1 + 0.035 * glow

    LoopAnimation on phase { view: chip; isOrnament: true; active: !Motion.reduced; duration: 2400 }

    background: Surface {
        radius: height / 2
        gradientColors: ["#A6EAE2", "#80CBC4"]
        gradientEnd: Qt.point(1, 1)
        borderWidth: 1
        borderColor: "#59FFFFFF"
        shadows: Shadow {
            color: Qt.alpha("#80CBC4", 0.18 + 0.24 * chip.glow)
            blur: 7 + 9 * chip.glow
            spread: 1 + 2 * chip.glow
        }
    }
    contentItem: Row {
        spacing: 5
        Icon { name: "check_circle"; size: 16; color: chip.inkColor; anchors.verticalCenter: parent.verticalCenter }
        Label {
            text: chip.text
            size: 12
            font.weight: 900
            color: chip.inkColor
            anchors.verticalCenter: parent.verticalCenter
        }
    }
}
