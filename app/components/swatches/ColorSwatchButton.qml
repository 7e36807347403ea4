import QtQuick
import Tessellane.Components

BareButton {
    id: button

    required property color color
    property color frameColor: AppColors.border
    property real frameWidth: 1.5

    padding: 3
    focusRadius: 16
    hoverEnabled: true
    Accessible.role: Accessible.checkable ? Accessible.RadioButton : Accessible.Button

    contentItem: Surface {
        implicitWidth: 26
        implicitHeight: 26
        radius: 13
        color: button.color
        borderWidth: button.frameWidth
        borderColor: button.frameColor
    }

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}
