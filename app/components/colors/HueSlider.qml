import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// The rainbow, for the hue of a colour.
T.Slider {
    id: slider

    required property MixedColor mixed

    implicitHeight: 28
    from: 0
    to: 359 / 360 // the next one would be the first again
    stepSize: 1 / 360
    value: mixed.hue
    Accessible.name: Texts.translate("editorColorHue")
    onMoved: mixed.pick(value, mixed.saturation, mixed.value)

    background: Surface {
        anchors { fill: parent; topMargin: 4; bottomMargin: 4 }
        gradientColors: Array.from({length: 7}, (_, part) => Qt.hsva(part % 6 / 6, 1, 1, 1))
        gradientEnd: Qt.point(1, 0)
        borderWidth: 2
        borderColor: BlockColors.frame
    }
    handle: PickedSpot {
        x: slider.visualPosition * (slider.width - width)
        y: (slider.height - height) / 2
        color: Qt.hsva(slider.mixed.hue, 1, 1, 1)
    }
    FocusRing { control: slider }
}
