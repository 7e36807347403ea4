import QtQuick
import Tessellane.Components

// What the entries of the sidebar and of the tab bar have in common.
Pressable {
    property string symbol
    property bool selected: false
    property int badgeCount: 0
    // Runs from 0, idle, to 1, selected.
    property real highlight: selected ? 1 : 0

    Accessible.role: Accessible.PageTab
    Accessible.name: text
    Accessible.description: badgeCount > 0 ? badgeCount : ""
    Accessible.selectable: true
    Accessible.selected: selected
}
