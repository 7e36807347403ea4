import QtQuick
import Tessellane.Components

BareButton {
    id: button

    required property color color

    padding: 3
    focusRadius: 16
    hoverEnabled: true

    contentItem: Surface {
        implicitWidth: 26
        implicitHeight: 26
        radius: 13
        color: button.color
        borderWidth: 1.5
        borderColor: AppColors.border
    }

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}
