import QtQuick
import Tessellane.Components
import Tessellane.Editor

// A SettingSlider in the colours of the AI.
SettingSlider {
    rowSpacing: -8 // the slider has room of its own
    stepSize: 1
    scheme: AiColors
    name { size: 13; font.weight: 500 }
    number {
        padding: 3
        leftPadding: 8
        rightPadding: 8
        horizontalAlignment: Text.AlignHCenter
        size: 12
        font.weight: 700
        color: AiColors.positive
        data: Rectangle { anchors.fill: parent; z: -1; radius: height / 2; color: AiColors.panelBackground }
    }
}
