import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A number to set, with its name before it and what it means behind.
RowLayout {
    id: row

    property alias text: slider.text
    property alias from: slider.from
    property alias to: slider.to
    property alias stepSize: slider.stepSize
    property alias value: slider.value
    property string valueText: value

    signal moved(real value)

    spacing: 8

    Label {
        Layout.preferredWidth: Math.max(60, 0.28 * row.width) // the same in all rows of a column
        text: row.text
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Slider {
        id: slider
        Layout.fillWidth: true
        implicitHeight: 32
        stepSize: 1
        onMoved: row.moved(value)
    }
    Label { Layout.minimumWidth: 32; text: row.valueText; size: 12; horizontalAlignment: Text.AlignRight }
}
