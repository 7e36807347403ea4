import QtQuick
import Tessellane.Components

// What the reader can do with a topic, and how many have done so. Where there is little room, the number has to do.
LabelledButton {
    id: button

    property string symbol
    property string caption
    property real count: 0
    property bool isOn: false
    property color tone: AppColors.accent
    readonly property bool isWide: width >= 140

    implicitHeight: 44
    radius: 14
    horizontalPadding: 12
    color: isOn ? tone : AppColors.textPrimary
    fillColor: isOn ? Qt.alpha(tone, 0.12) : AppColors.cardBackground
    frameColor: isOn ? Qt.alpha(tone, 0.5) : AppColors.border
    icon.name: symbol
    text: (isWide ? caption + " " : "") + Texts.shortCount(count)
    textSize: 13
    textWeight: 700
    Accessible.name: caption
    Accessible.description: count
    Accessible.checkable: true
    Accessible.checked: isOn

    Hint { text: button.caption; shown: button.hovered && !button.isWide }
}
