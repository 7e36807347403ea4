import QtQuick
import Tessellane.Ai
import Tessellane.Components

// An action beside the main one.
BareButton {
    id: button

    property color color: AiColors.textSecondary

    focusRadius: 10 + focusGap
    focusColor: AiColors.accentText
    opacity: enabled ? 1 : 0.45
    hoverEnabled: true

    contentItem: Surface {
        id: box
        implicitWidth: content.implicitWidth + 24
        implicitHeight: 36
        radius: 10
        color: AiColors.control
        borderWidth: 1
        borderColor: AiColors.border

        StateLayer { anchors.fill: parent; control: button; pressed: button.down; radius: box.radius; color: button.color }
        Row {
            id: content
            anchors.centerIn: parent
            spacing: 6

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: button.icon.name
                size: 16
                color: button.color
            }
            Label { text: button.text; size: 13; font.weight: 600; color: button.color }
        }
    }
}
