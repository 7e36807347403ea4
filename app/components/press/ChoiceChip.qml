import QtQuick
import Tessellane.Components

// One of a few short answers. With a symbol, which stands at its end, it leads to more of them.
Pressable {
    id: chip

    property bool selected: false
    // Stands before the text.
    property string symbol
    property real margin: 14
    property color inkColor: selected ? AppColors.accent : AppColors.textPrimary
    property alias textSize: label.size
    property alias fillColor: face.color
    property alias frameColor: face.borderColor
    property alias symbolColor: mark.color
    // Two colours that fill it from corner to corner instead.
    property alias gradientColors: face.gradientColors

    focusRadius: 21
    Accessible.role: icon.name === "" ? Accessible.RadioButton : Accessible.ButtonMenu
    Accessible.checkable: icon.name === ""
    Accessible.checked: selected

    contentItem: Surface {
        id: face
        implicitWidth: label.x + label.steadyWidth + symbol.room + chip.margin
        implicitHeight: 36
        radius: 18
        color: {
            if (chip.selected)
                return AppColors.accentSoft
            return Ground.onPaper ? AppColors.noteBackground : AppColors.panelBackground
        }
        gradientEnd: Qt.point(1, 1)
        borderWidth: chip.selected ? 1.5 : 1
        borderColor: chip.selected ? AppColors.accent : AppColors.border

        SteadyLabel {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            x: chip.symbol !== "" ? 36 : chip.margin
            width: parent.width - x - symbol.room - chip.margin
            text: chip.text
            size: 13
            font.weight: chip.selected ? 700 : 500
            color: chip.inkColor
        }
        Icon {
            id: mark
            anchors.verticalCenter: parent.verticalCenter
            x: 12
            name: chip.symbol
            size: 18
            color: chip.inkColor
        }
        Icon {
            id: symbol

            readonly property real room: name !== "" ? width - 2 : 0

            anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
            name: chip.icon.name
            size: 20
            color: chip.inkColor
        }
    }
}
