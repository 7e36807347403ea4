import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// All tints of one hue: paler to the left, darker to the foot. The arrow keys lead through them, too.
T.Control {
    id: field

    required property MixedColor mixed

    function step(saturation: real, value: real) {
        mixed.pick(mixed.hue, mixed.saturation + saturation, mixed.value + value)
    }

    implicitHeight: 200
    focusPolicy: Qt.StrongFocus
    Accessible.role: Accessible.ColorChooser
    Accessible.name: Texts.translate("editorColorTint")
    Accessible.description: "#" + mixed.hex
    Keys.onLeftPressed: step(-0.02, 0)
    Keys.onRightPressed: step(0.02, 0)
    Keys.onUpPressed: step(0, 0.02)
    Keys.onDownPressed: step(0, -0.02)

    background: Surface {
        gradientColors: ["white", Qt.hsva(field.mixed.hue, 1, 1, 1)]
        gradientEnd: Qt.point(1, 0)

        Surface {
            anchors.fill: parent
            gradientColors: ["#00000000", "#FF000000"]
            borderWidth: 2
            borderColor: BlockColors.frame
        }
    }
    FocusRing { control: field }

    MouseArea {
        anchors.fill: parent
        preventStealing: true
        onPressed: mouse => { field.forceActiveFocus(Qt.MouseFocusReason); place(mouse) }
        onPositionChanged: mouse => place(mouse)

        function place(mouse: var) {
            field.mixed.pick(field.mixed.hue, mouse.x / width, 1 - mouse.y / height)
        }
    }
    PickedSpot { // stays inside, where nothing cuts it
        x: Math.max(0, Math.min(field.mixed.saturation * field.width - width / 2, field.width - width))
        y: Math.max(0, Math.min((1 - field.mixed.value) * field.height - height / 2, field.height - height))
        color: Qt.alpha(field.mixed.color, 1)
    }
}
