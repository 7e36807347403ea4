import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// All colours of the pattern at once. Choosing the one that stands out shows all colours on the board again.
BottomSheet {
    id: sheet

    required property BeadViewer viewer
    required property TaskInHand work

    title: `${Texts.translate("beadViewerFullColor")} (${viewer.colors.length})`
    hasCloseButton: true
    list: SwatchGrid {
        id: grid
        anchors { fill: parent; leftMargin: 20; rightMargin: 20 }
        bottomMargin: 20
        cellWidth: width / Math.max(1, Math.floor(width / 62))
        cellHeight: 82
        model: sheet.viewer.colors.length
        currentIndex: Math.max(0, sheet.viewer.selectedPlace)

        delegate: ColorDot {
            width: grid.cellWidth
            height: grid.cellHeight
            bead: sheet.viewer.colors[index]
            selected: index === sheet.viewer.selectedPlace
            isDone: sheet.work.doneKeys.includes(bead.key)
            onClicked: {
                sheet.viewer.selectColor(selected ? "" : bead.key)
                sheet.close()
            }
        }
    }
}
