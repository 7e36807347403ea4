import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A number to set, below its name.
GridLayout {
    id: setting

    property alias text: slider.text
    property alias from: slider.from
    property alias to: slider.to
    property alias stepSize: slider.stepSize
    property alias value: slider.value

    signal moved(value: int)

    columns: 2
    rowSpacing: 0

    Label {
        Layout.fillWidth: true
        text: setting.text
        size: 13
        font.weight: 600
        elide: Text.ElideRight
    }
    Label { text: setting.value; size: 13; font.weight: 700 }
    Slider {
        id: slider
        Layout.columnSpan: 2
        Layout.fillWidth: true
        implicitHeight: 32
        stepSize: 1
        onMoved: setting.moved(value)
    }
}
