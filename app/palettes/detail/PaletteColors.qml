import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Palettes

// What a palette is, who shares it, and its colours, which can be searched by code and by value.
FocusScope {
    id: view

    // A SharedPalette.
    required property var palette
    required property real margin
    property string searchText
    // The colour that the user has marked, to find it again.
    property string chosen
    readonly property real room: width - 2 * margin
    readonly property int columns: room >= 980 ? 10 : room >= 760 ? 8 : room >= 560 ? 7 : room >= 420 ? 6
                                                                                : room >= 360 ? 5 : 4
    readonly property var found: palette.colors.filter(
        entry => (entry.code + "\n" + entry.color).toLowerCase().includes(searchText))
    readonly property var quantities: stock.quantities
    readonly property int inStock: Object.keys(quantities).length

    PaletteStock { id: stock; palette: view.palette }

    // Not in the grid, which would take the keyboard from it with each other choice of colours.
    SearchInputField {
        id: search
        x: view.margin
        width: view.room
        placeholderText: Texts.translate("colorSearchHint")
        Accessible.name: placeholderText
        onTextChanged: view.searchText = text.trim().toLowerCase()
    }
    SwatchGrid {
        id: grid

        readonly property real gap: 6

        anchors { top: search.bottom; topMargin: 8; bottom: parent.bottom }
        x: view.margin
        width: view.room + 16 // with the bar beside the colours
        focus: true
        cellWidth: (view.room + gap) / view.columns
        cellHeight: cellWidth

        Keys.onPressed: event => {
            const pages = {[Qt.Key_PageDown]: 0.9, [Qt.Key_PageUp]: -0.9}[event.key]
            event.accepted = pages !== undefined
            if (event.accepted) {
                contentY += pages * height
                returnToBounds()
            }
        }

        header: Column {
            width: view.room
            topPadding: 4
            bottomPadding: 12
            spacing: 12

            // Whoever comes back here by keyboard sees where he is.
            onActiveFocusChanged: if (activeFocus) grid.positionViewAtBeginning()
            onHeightChanged: if (grid.contentY < 0) grid.positionViewAtBeginning()

            GridLayout {
                width: parent.width
                columns: view.room >= 700 ? 2 : 1
                columnSpacing: 12
                rowSpacing: 12

                PaletteShareHeaderCard {
                    Layout.fillWidth: true
                    Layout.fillHeight: true
                    Layout.preferredWidth: 1
                    palette: view.palette
                }
                PaletteAuthorCard {
                    Layout.fillWidth: true
                    Layout.fillHeight: true
                    Layout.preferredWidth: 1
                    palette: view.palette
                }
            }
            Label {
                width: parent.width
                visible: view.inStock > 0
                text: Texts.translate("paletteStockCount", {count: view.inStock, all: view.palette.colors.length})
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                topPadding: 40
                visible: view.found.length === 0
                text: Texts.translate("editorNoMatchingColors")
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
        }
        model: view.found
        delegate: PaletteColorTile {
            required property var modelData

            width: grid.cellWidth - grid.gap
            height: width
            entry: modelData
            quantity: view.quantities[modelData.code] ?? 0
            selected: modelData.code === view.chosen
            onClicked: view.chosen = selected ? "" : modelData.code
        }
    }
}
