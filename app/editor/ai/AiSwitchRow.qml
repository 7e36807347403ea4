import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Something that is on or off: `isOn: …; onClicked: … = !isOn`. Unlike the switches of the kit it has a knob, which
// slides.
BareButton {
    id: row

    property bool isOn: false

    focusRadius: 8
    scheme: AiColors
    Accessible.role: Accessible.CheckBox
    Accessible.checkable: true
    Accessible.checked: isOn

    contentItem: Item {
        implicitWidth: 240
        implicitHeight: Math.max(36, label.implicitHeight)

        Label {
            id: label
            anchors { left: parent.left; right: track.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            text: row.text
            size: 13
            color: AiColors.textPrimary
            wrapMode: Text.Wrap
        }
        Rectangle {
            id: track
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: 42
            height: 24
            radius: 12
            color: row.isOn ? AiColors.accent : AiColors.border
            Behavior on color { ColorAnimation { duration: Motion.quick } }

            Rectangle {
                x: row.isOn ? 20 : 2
                y: 2
                width: 20
                height: 20
                radius: 10
                color: "white"
                Behavior on x { NumberAnimation { duration: Motion.quick; easing.type: Easing.OutCubic } }
            }
        }
    }
}
