import QtQuick
import Tessellane.Components

// What the reader can do with a topic, and how many have done so. Where there is little room, the number has to do.
ShadowCountPill {
    id: button

    property string symbol
    property bool isOn: false
    property color tone: AppColors.accent
    readonly property bool isWide: width >= 140

    icon.name: symbol
    active: isOn
    activeColor: tone
    caption: (isWide ? text + " " : "") + Texts.shortCount(count)
    hoverEnabled: true
    opacity: enabled ? 1 : 0.6

    Hint { text: button.text; shown: button.hovered && !button.isWide }
}
