import QtQuick
import Tessellane.Components

// The control under the buttons that only change their tint when pressed.
BareButton {
    id: button

    // The main colour, which each kind of button shows in its own way.
    property color color: scheme.accent
    property color fillColor: "transparent"
    // What shall be pressed first lies on the gradient of the program instead.
    property bool isMain: false
    // Of the shadow below it.
    property color glowColor: "transparent"
    property color inkColor: isMain ? "white" : color
    property color frameColor: "transparent"
    property real frameWidth: 1
    // What remains of it while it can't be pressed is a shade of this.
    property color disabledColor: scheme.textPrimary
    property real radius: Math.min(width, height) / 2

    readonly property color shownInkColor: enabled || loading ? inkColor : Qt.alpha(disabledColor, 0.38)

    focusRadius: radius + 3
    implicitHeight: 40
    hoverEnabled: true

    background: Surface {
        readonly property color dimmedColor: Qt.alpha(button.disabledColor, 0.12)

        radius: button.radius
        color: button.enabled || button.loading || button.fillColor.a === 0 ? button.fillColor : dimmedColor
        gradientColors: button.isMain && (button.enabled || button.loading) ? AppColors.mainGradient : []
        gradientEnd: Qt.point(1, 1)
        shadows: Shadow { color: button.enabled ? button.glowColor : "transparent"; y: 2; blur: 6 }
        borderWidth: button.frameColor.a > 0 ? button.frameWidth : 0
        borderColor: button.enabled || button.loading ? button.frameColor : dimmedColor

        StateLayer {
            anchors.fill: parent
            control: button
            pressed: feedback.pressed
            radius: button.radius
            color: button.inkColor
        }
    }

    Binding { target: button.contentItem; property: "opacity"; value: button.loading ? 0 : 1 }
    Loader {
        anchors.centerIn: parent
        active: button.loading
        sourceComponent: ProgressRing { size: 18; color: button.inkColor }
    }

    PressFeedback { id: feedback }
}
