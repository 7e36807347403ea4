import QtQuick
import Tessellane.Components

// A round button with a symbol. Its text is read aloud and shown as a hint.
PlainButton {
    id: button

    property real iconSize: 24
    property alias hintBeside: hint.beside
    property alias shortcut: hint.shortcut

    color: scheme.textSecondary
    implicitWidth: 40

    contentItem: Item {
        Icon {
            anchors.centerIn: parent
            name: button.icon.name
            size: button.iconSize
            color: button.shownInkColor
        }
    }

    Hint { id: hint; text: button.text; shown: button.hovered || button.visualFocus }
}
