import QtQuick
import Tessellane.Components
import Tessellane.Editor

// One of several values, of which one holds, or something that is on or off. Its line tells it from a chip that does
// something.
OptionChip {
    property bool selected: false
    // Of the tool that it belongs to.
    property color tone: scheme.accent

    inkColor: selected ? WorkspaceColors.inkOf(tone) : WorkspaceColors.textResting
    fillColor: selected ? Qt.alpha(tone, 0.3) : "transparent"
    frameColor: selected ? tone : scheme.border
    isBold: selected
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected
}
