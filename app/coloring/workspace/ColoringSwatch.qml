import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// A colour of the game with its number, to be taken in hand.
SwatchButton {
    id: swatch

    required property ColoringGame game
    required property int place
    required property color hue
    readonly property real share: (game.fills[place] ?? 0) / Math.max(1, game.totals[place] ?? 0)
    readonly property bool isDone: share >= 1
    readonly property bool selected: place === game.selectedPlace

    // A click leaves the keys with the board.
    focusPolicy: GridView.isCurrentItem || activeFocus ? Qt.TabFocus : Qt.NoFocus
    focusRadius: 9
    focusGap: 0
    text: [place + 1, isDone ? Texts.translate("workflowStatusDone") : ""].filter(Boolean).join(", ")
    Accessible.checkable: true
    Accessible.checked: selected
    onClicked: game.selectedPlace = place

    contentItem: Item {
        Surface {
            anchors { fill: parent; margins: 3 }
            radius: 6
            color: Qt.alpha(swatch.hue, swatch.isDone ? 0.3 : 1)
            borderWidth: 1
            borderColor: AppColors.border

            Rectangle {
                anchors { left: parent.left; bottom: parent.bottom; margins: 4 }
                visible: swatch.share > 0 && !swatch.isDone
                width: (parent.width - 8) * swatch.share
                height: 3
                radius: 1.5
                color: number.color
            }
            Label {
                id: number
                anchors.centerIn: parent
                visible: !swatch.isDone
                text: swatch.place + 1
                size: 16
                font.weight: 800
                color: Ink.on(swatch.hue)
            }
            Icon {
                anchors.centerIn: parent
                visible: swatch.isDone
                name: "check"
                size: 20
                color: AppColors.textPrimary
            }
        }
        Surface {
            anchors.fill: parent
            visible: swatch.selected
            radius: 9
            color: "transparent"
            borderWidth: 2.5
            borderColor: AppColors.accent
        }
    }
}
