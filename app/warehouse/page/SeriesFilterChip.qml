import QtQuick
import Tessellane.Components

// A series to look at. Special beads stand out. It is made of little, as some brands have dozens of series.
BareButton {
    id: chip

    property bool selected: false
    property bool hasFinish: false
    property bool isRound: false
    readonly property real size: isRound ? 38 : 40
    readonly property real radius: isRound ? size / 2 : 14
    readonly property color inkColor: selected ? "white"
                                               : hasFinish ? AppColors.accent : AppColors.textSecondary

    focusRadius: radius + 3

    contentItem: Surface {
        implicitWidth: Math.max(chip.size, label.width + symbol.width + 24)
        implicitHeight: chip.size
        radius: chip.radius
        color: chip.isRound && chip.hasFinish ? AppColors.accentSoft : AppColors.panelBackground
        gradientColors: chip.selected ? AppColors.mainGradient : []
        gradientEnd: Qt.point(1, 1)
        borderWidth: chip.selected ? 0 : 1
        borderColor: chip.hasFinish ? Qt.alpha(AppColors.accent, 0.5) : AppColors.border
        scale: feedback.pressed ? 0.93 : 1

        Behavior on scale { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }

        Label {
            id: label
            x: (parent.width - width - symbol.width) / 2
            height: parent.height
            text: chip.text
            size: 13.5
            font.weight: chip.selected || chip.hasFinish ? 700 : 500
            color: chip.inkColor
        }
        Loader {
            id: symbol
            anchors { left: label.right; verticalCenter: parent.verticalCenter }
            active: chip.icon.name !== ""
            sourceComponent: Icon { name: chip.icon.name; size: 18; color: chip.inkColor }
        }
    }
    PressFeedback { id: feedback }
}
