import QtQuick
import Tessellane.Ai
import Tessellane.Components

// A square button with a symbol. Its text is read aloud and shown as a hint.
BareButton {
    id: button

    property color color: AiColors.textSecondary

    focusRadius: 10 + focusGap
    focusColor: AiColors.accentText
    opacity: enabled || loading ? 1 : 0.45
    hoverEnabled: true

    contentItem: Surface {
        id: box
        implicitWidth: 36
        implicitHeight: 36
        radius: 10
        color: AiColors.control
        borderWidth: 1
        borderColor: AiColors.border

        StateLayer { anchors.fill: parent; control: button; pressed: button.down; radius: box.radius; color: button.color }
        Icon {
            anchors.centerIn: parent
            visible: !button.loading
            name: button.icon.name
            size: 18
            color: button.color
        }
        ProgressRing { anchors.centerIn: parent; visible: button.loading; size: 16; color: AiColors.accentText }
    }

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}
