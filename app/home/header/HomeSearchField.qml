import QtQuick
import Tessellane.Components

// Tells each change of its words, and when the user wants to see what they find.
SearchInputField {
    id: field

    signal searched()

    implicitHeight: 48
    padding: width < 200 ? 12 : 18
    size: 14.5
    iconSize: 20
    iconColor: activeFocus ? AppColors.accent : AppColors.textSecondary
    onAccepted: searched()
    onCleared: searched()
    Keys.onEscapePressed: event => {
        event.accepted = length > 0
        clear()
        searched()
    }

    background: FieldFrame {
        radius: height / 2
        focused: field.activeFocus
        hovered: field.hovered
    }
}
