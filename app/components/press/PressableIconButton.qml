import QtQuick
import Tessellane.Components

// A square button with a symbol. Its text is read aloud and shown as a hint.
Pressable {
    id: button

    icon { name: "menu"; color: AppColors.textPrimary }
    focusRadius: 12
    hoverEnabled: true

    contentItem: RaisedFace {
        implicitWidth: 42
        implicitHeight: 42
        radius: 9
        pressed: button.looksPressed

        Icon {
            anchors.centerIn: parent
            name: button.icon.name
            color: button.icon.color
            size: 20
        }
    }

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}
