import QtQuick
import Tessellane.Components

// The box around a text field. The light theme fills it, the dark one draws a line that tells the field's state.
Surface {
    property bool focused: false
    property bool hovered: false
    property bool invalid: false

    readonly property color lineColor: {
        if (!enabled)
            return Qt.alpha(Theme.onSurface, 31 / 255)
        if (invalid)
            return focused || hovered ? Theme.error : Qt.alpha(Theme.error, 167 / 255)
        return focused ? Theme.primary : hovered ? Theme.onSurfaceVariant : Theme.outline
    }

    radius: Theme.isDark ? 8 : 12
    color: Theme.shade("#F3F6FA", "transparent")
    borderWidth: !Theme.isDark ? 0 : focused ? 2 : 1
    borderColor: lineColor
}
