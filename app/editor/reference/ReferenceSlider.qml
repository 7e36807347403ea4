import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// One measure of the reference picture: its name, a slider and its value.
RowLayout {
    id: row

    property string text
    property real value
    property string valueText: value.toFixed(1)
    property alias from: slider.from
    property alias to: slider.to

    signal moved(real value)

    spacing: 4

    Label {
        Layout.preferredWidth: 44
        text: row.text
        size: 11
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
    Slider {
        id: slider
        Layout.fillWidth: true
        implicitWidth: 40
        implicitHeight: 28
        text: row.text
        value: row.value
        onMoved: row.moved(value)
    }
    Label {
        Layout.preferredWidth: 36
        text: row.valueText
        size: 11
        horizontalAlignment: Text.AlignRight
    }
}
