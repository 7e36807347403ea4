import QtQuick
import Tessellane.Components

// A number and what it counts. It becomes smaller where there is little room.
Item {
    id: count

    property real value: 0
    // The key of the text behind the number, which brings its own blank where the language wants one.
    property string unit
    readonly property string text: number.text + unitLabel.text
    property alias size: number.size
    property alias color: number.color

    implicitWidth: number.implicitWidth + unitLabel.width
    implicitHeight: number.implicitHeight
    baselineOffset: number.baselineOffset

    Label {
        id: number
        width: Math.min(implicitWidth, count.width - unitLabel.width)
        text: Texts.formatThousands(count.value)
        font.weight: 800
        fontSizeMode: Text.HorizontalFit
        minimumPointSize: 6
        color: AppColors.accentStrong
    }
    Label {
        id: unitLabel
        anchors { left: number.right; baseline: number.baseline }
        text: count.unit && Texts.translate(count.unit, {count: count.value})
        size: 11
        color: number.color
    }
}
