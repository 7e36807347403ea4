import QtQuick
import Tessellane.Components

// A round button that lights up while its tool is in hand.
BareButton {
    id: button

    property bool selected: false
    // Shows its symbol in the main colour even when the tool rests.
    property bool stressed: false
    property alias hintBeside: hint.beside

    padding: 2
    focusRadius: 19
    hoverEnabled: true
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Surface {
        implicitWidth: 32
        implicitHeight: 32
        radius: 16
        color: button.selected ? Theme.primary : "transparent"
        borderWidth: button.selected ? 2 : 0
        borderColor: Qt.alpha(Theme.primary, 0.6)
        shadows: Shadow { color: button.selected ? Qt.alpha(Theme.primary, 0.3) : "transparent"; blur: 3 }

        StateLayer {
            anchors.fill: parent
            control: button
            pressed: button.down
            radius: 16
            color: symbol.color
        }
        Icon {
            id: symbol
            anchors.centerIn: parent
            name: button.icon.name
            size: 16
            outlined: button.stressed
            color: button.selected ? Theme.onPrimary : button.stressed ? Theme.primary : Theme.onSurfaceVariant
        }
    }

    Hint {
        id: hint
        text: button.text
        shown: button.hovered || button.visualFocus
        delay: 120
        timeout: 1400
    }
}
