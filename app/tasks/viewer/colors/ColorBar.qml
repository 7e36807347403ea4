import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// All colours of the pattern in one line. The chosen one stands out on the board, and can be marked as placed.
Rectangle {
    id: bar

    required property BeadViewer viewer
    required property TaskInHand work
    readonly property int selectedPlace: viewer.selectedPlace

    signal sheetWanted()

    function follow() {
        if (selectedPlace >= 0)
            list.currentIndex = selectedPlace
    }

    implicitHeight: 68
    color: AppColors.cardBackground
    onSelectedPlaceChanged: follow()

    Rectangle { width: parent.width; height: 1; color: AppColors.border }
    RowLayout {
        anchors { fill: parent; topMargin: 1; leftMargin: 8; rightMargin: 8 }
        spacing: 8

        SwatchGrid {
            id: list

            Layout.fillWidth: true
            Layout.fillHeight: true
            flow: GridView.FlowTopToBottom
            cellWidth: 58
            cellHeight: height
            model: bar.viewer.colors.length
            // The chosen colour stays in the middle.
            highlightRangeMode: GridView.ApplyRange
            preferredHighlightBegin: (width - cellWidth) / 2
            preferredHighlightEnd: (width + cellWidth) / 2
            onCountChanged: Qt.callLater(bar.follow)

            SidewaysWheel { flickable: list }

            delegate: ColorChip {
                width: list.cellWidth
                height: list.cellHeight
                bead: bar.viewer.colors[index]
                selected: index === bar.selectedPlace
                isDone: bar.work.doneKeys.includes(bead.key)
                onClicked: bar.viewer.selectColor(selected ? "" : bead.key)
            }
        }
        DoneButton {
            visible: bar.work.taskId !== ""
            work: bar.work
            bead: bar.viewer.selected
            isWide: bar.width >= 600
        }
        IconButton {
            implicitWidth: 44
            implicitHeight: 52
            focusPolicy: Qt.TabFocus
            icon.name: "keyboard_arrow_up"
            text: Texts.translate("beadViewerAllColors")
            onClicked: bar.sheetWanted()
        }
    }
}
