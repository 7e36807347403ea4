import QtQuick
import Tessellane.Components

Pressable {
    id: button

    property real size: 48

    focusRadius: size
    Accessible.name: text

    contentItem: Surface {
        implicitWidth: button.size
        implicitHeight: button.size
        radius: button.size / 2
        gradientColors: ["#B18CFF", "#7C4DFF"]
        gradientEnd: Qt.point(1, 1)
        borderWidth: 1.5
        borderColor: "#D9C8FF"
        shadows: [
            Shadow { color: "#4D7C4DFF"; y: 4; blur: 10 },
            Shadow { color: "#337C4DFF"; y: 1; blur: 3 }
        ]

        Surface {
            x: 10
            y: 4
            width: parent.width - 20
            height: 13
            topLeftRadius: 13
            topRightRadius: 13
            gradientColors: ["#6EFFFFFF", "#00FFFFFF"]
        }
        Icon {
            anchors { centerIn: parent; verticalCenterOffset: 1 }
            name: "add"
            size: 26
            color: "#403B1A8F"
        }
        Icon {
            anchors.centerIn: parent
            name: "add"
            size: 26
            color: "white"
        }
    }
}
