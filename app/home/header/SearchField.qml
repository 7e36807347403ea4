import QtQuick
import Tessellane.Components

// Searches while one writes.
TextInputField {
    id: field

    implicitHeight: 48
    padding: 18
    size: 14.5
    iconName: "search"
    iconColor: activeFocus ? AppColors.accent : AppColors.textSecondary
    placeholderText: Texts.translate("homeSearchHint")
    Keys.onEscapePressed: event => {
        event.accepted = length > 0
        clear()
    }
    trailing: IconButton {
        visible: field.length > 0
        icon.name: "cancel"
        iconSize: 18
        text: Texts.translate("homeSearchClear")
        onClicked: {
            field.clear()
            field.forceActiveFocus()
        }
    }

    background: FieldFrame {
        radius: height / 2
        color: AppColors.cardBackground
        focused: field.activeFocus
        hovered: field.hovered
    }
}
