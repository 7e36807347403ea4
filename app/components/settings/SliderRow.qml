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

    Label { Layout.preferredWidth: 60; text: row.text; size: 12; color: AppColors.textSecondary; elide: Text.ElideRight }
    Slider {
        id: slider
        Layout.fillWidth: true
        implicitHeight: 32
        stepSize: 1
        onMoved: row.moved(value)
    }
    Label { Layout.preferredWidth: 32; text: row.valueText; size: 12; horizontalAlignment: Text.AlignRight }
}
