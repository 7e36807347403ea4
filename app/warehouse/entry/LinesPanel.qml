import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Warehouse

// Rows of a code and a number. A long list from a file only makes the rows that are seen.
ListView {
    id: list

    required property StockEntry entry
    property real margin: 16

    // Behind the last row it makes a new one.
    function startRow(index: int) {
        if (index === count)
            entry.lines.add()
        if (index === count - 1)
            positionViewAtEnd() // with the button below it
        else
            positionViewAtIndex(index, ListView.Contain)
        itemAtIndex(index).start()
    }

    boundsBehavior: Flickable.StopAtBounds
    clip: true
    cacheBuffer: 0 // as in SwatchGrid
    displayMarginBeginning: 60 // a row more at either end, where the keyboard leads to
    displayMarginEnd: 60
    T.ScrollBar.vertical: ThinScrollBar {}

    header: Flow {
        x: list.margin
        width: list.width - 2 * list.margin
        topPadding: 8
        bottomPadding: 12
        spacing: 8

        NoteChip { entry: list.entry }
        StockStatsLine {
            colorsLabel: Texts.translate("beadStockEntryColors")
            colors: list.entry.lines.colorCount
            beads: list.entry.lines.beadCount
        }
    }
    model: entry.lines
    delegate: RowLayout {
        id: row

        required property int index
        required property var modelData

        function start() { code.forceActiveFocus(Qt.TabFocusReason) }

        x: list.margin
        width: list.width - 2 * list.margin
        height: 60
        spacing: 8

        IconButton {
            icon.name: "remove_circle_outline"
            color: AppColors.danger
            text: Texts.translate("beadStockRemoveRow")
            onClicked: list.entry.lines.remove(row.index)
        }
        TextInputField {
            id: code
            Layout.fillWidth: true
            implicitHeight: 48
            placeholderText: Texts.translate("imageToPixelColorCode")
            text: row.modelData.code
            lengthLimit: 16
            inputMethodHints: Qt.ImhPreferUppercase | Qt.ImhNoPredictiveText
            filter: text => text.replace(/[\s,，;；、|:：=+×*"']/g, "") // lists of beads part codes and numbers by these
            onTextChanged: list.entry.lines.writeCode(row.index, text)
            onActiveFocusChanged: if (activeFocus) list.positionViewAtIndex(row.index, ListView.Contain)
            onAccepted: quantity.forceActiveFocus(Qt.TabFocusReason)
        }
        CountField {
            id: quantity
            Layout.fillWidth: true
            implicitHeight: 48
            placeholderText: Texts.translate("beadFieldQty")
            text: row.modelData.quantity
            onTextChanged: list.entry.lines.writeQuantity(row.index, text)
            onAccepted: if (text !== "") list.startRow(row.index + 1)
        }
    }
    footer: Item {
        x: list.margin
        width: list.width - 2 * list.margin
        height: 64

        OutlinedButton {
            anchors.centerIn: parent
            icon.name: "add"
            text: Texts.translate("beadStockAddRow")
            onClicked: list.startRow(list.count)
        }
    }
}
