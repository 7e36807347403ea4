import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Warehouse

// Rows of a code and a number. A long list from a file only makes the rows that are seen.
FocusScope {
    id: panel

    required property StockEntry entry
    property real margin: 16

    // Behind the last row it makes a new one.
    function startRow(index: int) {
        if (index === list.count)
            entry.lines.add()
        if (index === list.count - 1)
            list.positionViewAtEnd() // with the button below it
        else
            list.positionViewAtIndex(index, ListView.Contain)
        list.itemAtIndex(index).start()
    }
    // By itself, Tab follows the order in which the rows came into sight.
    function tabTo(index: int, atEnd: bool) {
        if (index < 0) {
            list.positionViewAtBeginning()
            list.headerItem.nextItemInFocusChain().forceActiveFocus(Qt.BacktabFocusReason)
        } else if (index === list.count) {
            list.positionViewAtEnd()
            addButton.forceActiveFocus(Qt.TabFocusReason)
        } else {
            list.positionViewAtIndex(index, ListView.Contain)
            list.itemAtIndex(index).enter(atEnd)
        }
    }

    clip: true

    ListView {
        id: list
        anchors.fill: parent
        focus: true
        boundsBehavior: Flickable.StopAtBounds
        cacheBuffer: 0 // as in SwatchGrid
        displayMarginBeginning: 60 // a row more at either end, where the keyboard leads to
        displayMarginEnd: 60
        T.ScrollBar.vertical: ThinScrollBar {}

        header: Flow {
            x: panel.margin
            width: list.width - 2 * panel.margin
            topPadding: 8
            bottomPadding: 12
            spacing: 8

            NoteChip { entry: panel.entry; Keys.onTabPressed: panel.tabTo(0, false) }
            StockStatsLine {
                colorsLabel: Texts.translate("beadStockEntryColors")
                colors: panel.entry.lines.colorCount
                beads: panel.entry.lines.beadCount
            }
        }
        model: panel.entry.lines
        delegate: RowLayout {
            id: row

            required property int index
            required property var modelData

            function start() { code.forceActiveFocus(Qt.TabFocusReason) }
            function enter(atEnd: bool) { (atEnd ? quantity : remover).forceActiveFocus(Qt.TabFocusReason) }

            x: panel.margin
            width: list.width - 2 * panel.margin
            height: 12 + Math.max(code.implicitHeight, quantity.implicitHeight)
            spacing: 8

            IconButton {
                id: remover
                Layout.alignment: Qt.AlignTop
                Layout.topMargin: (48 - height) / 2
                icon.name: "remove_circle_outline"
                color: AppColors.danger
                text: Texts.translate("beadStockRemoveRow")
                onClicked: panel.entry.lines.remove(row.index)
                Keys.onBacktabPressed: panel.tabTo(row.index - 1, true)
            }
            TextInputField {
                id: code

                // What a file has brought stays whole, also when the user goes on writing there.
                property bool isFree: false

                Layout.fillWidth: true
                Layout.alignment: Qt.AlignTop
                padding: 12
                placeholderText: Texts.translate("imageToPixelColorCode")
                text: row.modelData.code
                errorText: row.modelData.isUnknown && !(activeFocus && row.modelData.isStart)
                           ? Texts.translate("beadStockUnknownCode") : ""
                lengthLimit: isFree ? 16 : 8
                inputMethodHints: Qt.ImhPreferUppercase | Qt.ImhNoPredictiveText
                filter: text => isFree ? text : text.replace(/[^a-z0-9]/gi, "")
                onTextChanged: panel.entry.lines.writeCode(row.index, text)
                onActiveFocusChanged: if (activeFocus) list.positionViewAtIndex(row.index, ListView.Contain)
                onAccepted: quantity.forceActiveFocus(Qt.TabFocusReason)
                Component.onCompleted: isFree = panel.entry.hasOwnCodes || !/^[a-z0-9]{0,8}$/i.test(text)
            }
            CountField {
                id: quantity
                Layout.fillWidth: true
                Layout.alignment: Qt.AlignTop
                padding: 12
                placeholderText: Texts.translate("beadFieldQty")
                text: row.modelData.quantity
                errorText: text === "" && code.text !== "" && !activeFocus && !code.activeFocus
                           && !row.modelData.isCleared ? Texts.translate("beadStockHowMany") : ""
                onTextChanged: panel.entry.lines.writeQuantity(row.index, text)
                onAccepted: if (text !== "") panel.startRow(row.index + 1)
                Keys.onTabPressed: panel.tabTo(row.index + 1, false)
            }
        }
        footer: Item { width: 1; height: 64 }
    }
    OutlinedButton { // lies on the footer, as Tab would go on from there to the rows
        id: addButton
        anchors.horizontalCenter: parent.horizontalCenter
        y: (list.footerItem?.y ?? 0) - list.contentY + 12
        icon.name: "add"
        text: Texts.translate("beadStockAddRow")
        onClicked: panel.startRow(list.count)
        Keys.onBacktabPressed: panel.tabTo(list.count - 1, true)
    }
}
