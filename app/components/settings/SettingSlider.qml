import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A number to set, with its name and what it means: above the slider, or beside it where there is little room.
GridLayout {
    id: setting

    property alias title: slider.text
    property alias value: slider.value
    property alias from: slider.from
    property alias to: slider.to
    property alias stepSize: slider.stepSize
    property string valueText: Math.round(value)
    property bool isOneLine: false
    property ColorScheme scheme: AppColors
    // The labels of its title and of what it means.
    readonly property alias name: name
    readonly property alias number: number

    signal moved(value: real)

    columnSpacing: 8
    rowSpacing: 0

    Label {
        id: name
        Layout.fillWidth: !setting.isOneLine
        Layout.preferredWidth: Math.max(60, 0.28 * setting.width) // the same in all lines of a column
        text: setting.title
        size: setting.isOneLine ? 12 : 14
        font.weight: setting.isOneLine ? 400 : 700
        color: setting.isOneLine ? setting.scheme.textSecondary : setting.scheme.textPrimary
        wrapMode: Text.Wrap
    }
    Slider {
        id: slider
        Layout.row: setting.isOneLine ? 0 : 1
        Layout.column: setting.isOneLine ? 1 : 0
        Layout.columnSpan: setting.isOneLine ? 1 : 2
        Layout.fillWidth: true
        implicitHeight: 32
        color: setting.scheme.accent
        onMoved: setting.moved(value)
    }
    Label {
        id: number
        Layout.row: 0
        Layout.column: setting.isOneLine ? 2 : 1
        Layout.minimumWidth: 32
        text: setting.valueText
        size: name.size
        color: setting.isOneLine ? setting.scheme.textPrimary : setting.scheme.textSecondary
        horizontalAlignment: Text.AlignRight
    }
}
