import QtQuick
import Tessellane.Components

// One key of a small keypad.
BareButton {
    id: key

    property bool special: text === "⌫" || text === "C"

    implicitWidth: 30
    implicitHeight: 30
    focusRadius: 7

    background: Surface {
        radius: 4
        color: key.down ? Qt.alpha(key.scheme.accent, 0.4) : key.special ? "#33F44336" : key.scheme.panelBackground
        borderWidth: 0.5
        borderColor: key.down ? Qt.alpha(key.scheme.accent, 0.6) : key.scheme.border
        Behavior on color { ColorAnimation { duration: 80 } }
        Behavior on borderColor { ColorAnimation { duration: 80 } }
    }
    contentItem: Label {
        text: key.text
        size: key.text === "⌫" ? 12 : 11
        leading: 1
        font.weight: 600
        color: key.scheme.textPrimary
        horizontalAlignment: Text.AlignHCenter
    }
}
