import QtQuick
import Tessellane.Ai
import Tessellane.Components

// The main action, with white words on the gradient of the AI.
BareButton {
    id: button

    property real size: 14

    focusRadius: 12 + focusGap
    focusColor: AiColors.accentText
    opacity: enabled ? 1 : 0.45
    hoverEnabled: true

    contentItem: Surface {
        id: bar
        implicitWidth: content.implicitWidth + 28
        implicitHeight: 40
        radius: 12
        gradientColors: [AiColors.accent, AiColors.accentEnd]
        gradientEnd: Qt.point(1, 0)
        shadows: Shadow { color: button.enabled ? Qt.alpha(AiColors.accent, 0.35) : "transparent"; y: 4; blur: 12 }

        StateLayer { anchors.fill: parent; control: button; pressed: button.down; radius: bar.radius; color: "white" }
        Row {
            id: content
            anchors.centerIn: parent
            spacing: 6

            ProgressRing { anchors.verticalCenter: parent.verticalCenter; visible: button.loading; size: 16; color: "white" }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== "" && !button.loading
                name: button.icon.name
                size: button.size + 3
                color: "white"
            }
            Label { text: button.text; size: button.size; font.weight: 700; color: "white" }
        }
    }
}
