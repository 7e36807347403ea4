import QtQuick
import Tessellane.Components

// One of a few short answers. With a symbol, which stands at its end, it leads to more of them.
Pressable {
    id: chip

    // Where a tick shows that it is chosen.
    enum Tick { None, Beside, AtCorner }

    property bool selected: false
    property int tick: ChoiceChip.None
    readonly property real tickRoom: tick === ChoiceChip.Beside ? 16 : 0 // always, so that nothing beside it moves
    // Stands before the text.
    property string symbol
    property real margin: 14
    property color inkColor: selected ? scheme.accent : scheme.textPrimary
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

        readonly property real start: chip.symbol !== "" ? 36 : chip.margin

        implicitWidth: start + label.steadyWidth + chip.tickRoom + symbol.room + chip.margin
        implicitHeight: 36
        radius: 18
        color: {
            if (chip.selected)
                return chip.scheme.accentSoft
            return Ground.onPaper ? AppColors.noteBackground : chip.scheme.panelBackground
        }
        gradientEnd: Qt.point(1, 1)
        borderWidth: chip.selected ? 1.5 : 1
        borderColor: chip.selected ? chip.scheme.accent : chip.scheme.border

        SteadyLabel {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            x: face.start + (chip.selected ? 0 : chip.tickRoom / 2)
            width: parent.width - face.start - chip.tickRoom - symbol.room - chip.margin
            text: chip.text
            size: 13
            font.weight: chip.selected ? 700 : 500
            color: chip.inkColor
            Behavior on x { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }
        }
        Icon {
            anchors.verticalCenter: parent.verticalCenter
            x: label.x + (label.width + label.contentWidth) / 2 + 3
            visible: chip.tick === ChoiceChip.Beside && opacity > 0
            name: "check"
            size: 15
            color: chip.inkColor
            opacity: chip.selected ? 1 : 0
            Behavior on opacity { NumberAnimation { duration: Motion.quick } }
        }
        CheckBadge {
            anchors { right: parent.right; top: parent.top; rightMargin: -3; topMargin: -6 }
            visible: chip.tick === ChoiceChip.AtCorner && chip.selected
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
