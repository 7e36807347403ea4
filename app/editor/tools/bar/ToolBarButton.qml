import QtQuick
import Tessellane.Components

// A round button that lights up while its tool is in hand.
BareButton {
    id: button

    property bool selected: false
    // Shows its symbol in the main colour even when the tool rests.
    property bool stressed: false
    // Below the symbol, in place of a hint.
    property bool showsName: false
    property alias hintBeside: hint.beside
    property alias shortcut: hint.shortcut

    padding: 2
    focusRadius: showsName ? 12 : 19
    hoverEnabled: true
    focusPolicy: Qt.TabFocus // after a click, the keys go on with what is on the canvas
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Item {
        implicitWidth: 32
        implicitHeight: 32

        Surface {
            id: disc
            anchors.horizontalCenter: parent.horizontalCenter
            width: 32
            height: 32
            radius: 16
            color: button.selected ? AppColors.accent : "transparent"
            shadows: [
                Shadow { color: Qt.alpha(AppColors.accent, button.selected ? 0.3 : 0); blur: 3; spread: 2 },
                Shadow { color: Qt.alpha(AppColors.accent, button.selected ? 0.6 : 0); spread: 2 }
            ]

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
                size: button.showsName ? 20 : 16
                outlined: button.stressed
                color: button.selected ? AppColors.textOnAccent
                                       : button.stressed ? AppColors.accent : AppColors.textSecondary
            }
        }
        Label {
            anchors { top: disc.bottom; topMargin: 4; left: parent.left; right: parent.right }
            visible: button.showsName
            text: button.text
            size: 12
            color: button.selected ? AppColors.accent : AppColors.textPrimary
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideRight
            shrinks: true
        }
    }

    Hint {
        id: hint
        text: button.text
        shown: !button.showsName && (button.hovered || button.visualFocus)
        delay: 120
        timeout: 1400
    }
}
