import QtQuick
import Tessellane.Components

// Makes something new. It floats over the works.
Pressable {
    id: button

    pressedScale: 0.92
    focusRadius: 31
    hoverEnabled: true

    contentItem: Surface {
        implicitWidth: 56
        implicitHeight: 56
        radius: 28
        gradientColors: AppColors.mainGradient
        gradientEnd: Qt.point(1, 1)
        borderWidth: 1.5
        borderColor: "#80FFFFFF"
        shadows: Shadow { color: "#4D7A47F1"; y: 4; blur: 14 }

        Icon {
            anchors.centerIn: parent
            name: "add"
            size: 28
            color: "white"
        }
    }
    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}
