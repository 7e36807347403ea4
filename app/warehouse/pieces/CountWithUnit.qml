import QtQuick
import Tessellane.Components

// A number and what it counts. Where there is little room, the unit becomes smaller first.
Item {
    id: count

    property real value: 0
    // The key of the text behind the number, which brings its own blank where the language wants one.
    property string unit
    readonly property string text: number.text + unitLabel.text
    property alias size: number.size
    property alias color: number.color

    implicitWidth: number.implicitWidth + unitLabel.implicitWidth
    implicitHeight: number.implicitHeight
    baselineOffset: number.baselineOffset

    Label {
        id: number
        width: Math.min(implicitWidth, count.width)
        text: Texts.formatThousands(count.value)
        font.weight: 800
        fontSizeMode: Text.HorizontalFit
        minimumPointSize: 6
        color: AppColors.accentStrong
    }
    Label {
        id: unitLabel
        anchors { left: number.right; baseline: number.baseline }
        width: Math.max(0, Math.min(implicitWidth, count.width - number.implicitWidth))
        text: count.unit && Texts.translate(count.unit, {count: count.value})
        size: 11
        color: number.color
        elide: Text.ElideRight
        shrinks: true
    }
}
