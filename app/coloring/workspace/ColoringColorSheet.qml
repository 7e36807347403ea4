import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// All colours of the game at once. It stays open until the player closes it.
BottomSheet {
    id: sheet

    required property ColoringGame game
    readonly property var colors: game.colors

    title: `${Texts.translate("beadViewerFullColor")} (${colors.length})`
    maximumShare: 0.6
    hasCloseButton: true
    list: SwatchGrid {
        id: grid
        anchors { fill: parent; leftMargin: 20; rightMargin: 20 }
        bottomMargin: 20
        cellWidth: width / 5
        cellHeight: 50
        model: sheet.colors.length
        currentIndex: Math.max(0, sheet.game.selectedPlace)

        delegate: ColoringSwatch {
            width: grid.cellWidth
            height: grid.cellHeight
            game: sheet.game
            place: index
            hue: sheet.colors[index] ?? "transparent"
        }
    }
}
