import QtQuick

// One of several values, of which one holds.
OptionChip {
    required property color accent
    property bool selected: false

    inkColor: selected ? accent : "#8AFFFFFF"
    fillColor: selected ? Qt.alpha(accent, 0.3) : "transparent"
    frameColor: selected ? accent : "#666666"
    isBold: selected
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected
}
