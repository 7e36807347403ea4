import QtQuick
import Tessellane.Components

// The box around a text field, whose line tells the field's state.
Surface {
    property bool focused: false
    property bool hovered: false
    property bool invalid: false

    radius: 12
    color: Ground.onPaper ? AppColors.noteBackground : AppColors.panelBackground
    borderWidth: focused ? 2 : 1
    borderColor: {
        if (!enabled)
            return "transparent"
        if (invalid)
            return AppColors.danger
        return focused ? AppColors.accent : hovered ? AppColors.textSecondary : AppColors.border
    }
}
