import QtQuick
import Tessellane.Components

// The box around a text field, whose line tells the field's state.
Surface {
    id: frame

    property ColorScheme scheme: AppColors
    property bool focused: false
    property bool hovered: false
    property bool invalid: false

    radius: 12
    color: Ground.onPaper ? AppColors.noteBackground : scheme.panelBackground
    borderWidth: focused ? 2 : 1
    borderColor: {
        if (!enabled)
            return "transparent"
        if (invalid)
            return scheme.danger
        return focused ? scheme.accent : hovered ? scheme.textSecondary : scheme.border
    }

    states: State {
        when: frame.Ground.onBoard
        PropertyChanges {
            target: frame
            radius: 0
            color: BlockColors.paper
            borderWidth: focused ? 3 : 2
            borderColor: invalid ? BlockColors.pink : focused ? BlockColors.ink : BlockColors.frame
        }
    }
}
