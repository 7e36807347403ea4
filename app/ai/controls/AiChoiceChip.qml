import QtQuick
import Tessellane.Ai
import Tessellane.Components

// One of several values, of which one holds.
BareButton {
    id: chip

    property bool selected: false
    property real mostTextWidth: 200
    readonly property color inkColor: selected ? AiColors.accentText : AiColors.textSecondary

    focusRadius: 16 + focusGap
    focusColor: AiColors.accentText
    hoverEnabled: true
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Rectangle {
        implicitWidth: content.implicitWidth + 24
        implicitHeight: 32
        radius: 16
        color: chip.selected ? Qt.tint(AiColors.card, Qt.alpha(AiColors.accent, 0.22)) : AiColors.control
        border { width: 1; color: chip.selected ? AiColors.accent : AiColors.border }
        Behavior on color { ColorAnimation { duration: Motion.quick } }

        StateLayer { anchors.fill: parent; control: chip; pressed: chip.down; radius: 16; color: chip.inkColor }
        Row {
            id: content
            anchors.centerIn: parent
            spacing: 6

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: chip.icon.name
                size: 15
                color: chip.inkColor
            }
            SteadyLabel {
                width: Math.min(steadyWidth, chip.mostTextWidth)
                text: chip.text
                size: 12
                font.weight: chip.selected ? 700 : 500
                color: chip.inkColor
            }
        }
    }
}
