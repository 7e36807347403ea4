import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// How often lines of one kind divide the grid, and how they look.
Column {
    id: lines

    property alias title: color.text
    // What their interval, lineWidth and color are called in CanvasDisplay.settings.
    required property var settings
    property alias from: interval.from
    property alias to: interval.to
    property alias stepSize: interval.stepSize

    width: parent.width

    DisplayColor { id: color; setting: lines.settings.color }
    SettingSlider {
        id: interval
        x: 8
        width: parent.width - 16
        isOneLine: true
        title: Texts.translate("editorSectionGridInterval")
        stepSize: 1
        value: CanvasDisplay.settings[lines.settings.interval]
        valueText: value > 0 ? value : Texts.translate("editorSectionGridOff")
        onMoved: value => CanvasDisplay.change({[lines.settings.interval]: value})
    }
    SettingSlider {
        x: 8
        width: parent.width - 16
        isOneLine: true
        title: Texts.translate("editorSectionGridWidth")
        from: 0.5
        to: 3
        stepSize: 0.5
        value: CanvasDisplay.settings[lines.settings.lineWidth]
        valueText: value
        onMoved: value => CanvasDisplay.change({[lines.settings.lineWidth]: value})
    }
}
