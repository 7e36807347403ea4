import QtQuick
import Tessellane.Components

// Searches while one writes.
SearchInputField {
    id: field

    implicitHeight: 48
    padding: 18
    size: 14.5
    iconSize: 20
    iconColor: activeFocus ? AppColors.accent : AppColors.textSecondary
    placeholderText: Texts.translate("homeSearchHint")
    Keys.onEscapePressed: event => {
        event.accepted = length > 0
        clear()
    }

    background: FieldFrame {
        radius: height / 2
        color: AppColors.cardBackground
        focused: field.activeFocus
        hovered: field.hovered
    }
}
