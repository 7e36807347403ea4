import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// A size in cells, kept under its name in Tools.settings.
Row {
    id: option

    required property string setting
    property alias from: slider.from
    property alias to: slider.to
    // What is set, for those who listen.
    property alias text: slider.text
    property string label
    property alias tone: slider.color
    readonly property int size: Tools.settings[setting]

    spacing: 8

    OptionLabel { text: `${option.label}  ${option.size} px`.trim() }
    Slider {
        id: slider
        height: 26
        stepSize: 1
        value: option.size
        onMoved: Tools.change({[option.setting]: value})
    }
}
