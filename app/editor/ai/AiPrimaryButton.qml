import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The main action, on the gradient of the AI.
FilledButton {
    id: button

    horizontalPadding: 14
    leftPadding: 14
    radius: 12
    textSize: 13
    textWeight: 700
    scheme: AiColors
    background: Surface {
        radius: button.radius
        gradientColors: [AiColors.accent, AiColors.accentEnd]
        gradientEnd: Qt.point(1, 0)
        opacity: button.enabled ? 1 : 0.45
        shadows: Shadow { color: button.enabled ? Qt.alpha(AiColors.accent, 0.35) : "transparent"; y: 4; blur: 12 }

        StateLayer {
            anchors.fill: parent
            control: button
            pressed: button.down
            radius: button.radius
            color: button.inkColor
        }
    }
}
