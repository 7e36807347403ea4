import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// Brings beads into the stock that somebody has written down, as in "A01 22, A02 33".
BottomSheet {
    id: sheet

    readonly property bool isWritten: stock.text.trim() !== ""

    function paste() {
        const copied = Clipboard.text().trim()
        if (copied === "")
            return Layers.showToast(Texts.translate("beadQuickStockInEmpty"))
        stock.place = undefined
        field.write(copied)
    }

    symbol: "content_paste"
    title: Texts.translate("beadQuickStockInTitle")
    subtitle: Texts.translate("beadQuickStockInHint")
    hasCloseButton: true
    maximumShare: 0.84
    onOpened: field.start()

    QuickStockIn {
        id: stock
        text: field.text
        onChanged: {
            if (places.length === 0)
                place = undefined // the answer goes with its question
        }
        onBooked: rest => {
            field.text = rest // may still be put right
            if (rest === "")
                sheet.close()
        }
    }

    LongTextBox {
        id: field
        width: parent.width
        fewestLines: 5
        mostLines: 8
        placeholderText: Texts.translate("beadQuickStockInExample") + "\nA01 22\nA02 33\nB03, 44"
    }
    Flow {
        width: parent.width
        topPadding: 8
        bottomPadding: 8
        spacing: 8

        TonalButton {
            icon.name: "content_paste"
            text: Texts.translate("beadQuickStockInPaste")
            onClicked: sheet.paste()
        }
        TextButton {
            visible: sheet.isWritten
            text: Texts.translate("beadQuickStockInClear")
            onClicked: field.text = ""
        }
    }
    Column {
        width: parent.width
        visible: sheet.isWritten
        spacing: 8

        Label {
            width: parent.width
            visible: stock.places.length > 0
            text: Texts.translate("beadStockWhichNumber")
            font.weight: 700
            wrapMode: Text.Wrap
        }
        ChoiceChips {
            width: parent.width
            visible: stock.places.length > 0
            options: stock.places
            current: stock.place
            onChosen: place => stock.place = place
        }
        Label {
            width: parent.width
            visible: stock.colorCount > 0 || (stock.places.length === 0 && stock.unclear === "")
            text: stock.colorCount === 0
                  ? Texts.translate("beadQuickStockInEmpty")
                  : Texts.translate("beadQuickStockInParsed", {colors: stock.colorCount,
                                       beads: stock.beadCount})
            font.weight: 700
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            visible: stock.colorCount > 0 && stock.found.length === 0
            text: Texts.translate("beadQuickStockInNoMatch")
            color: AppColors.danger
            wrapMode: Text.Wrap
        }
        Flow {
            id: chips

            readonly property int most: 16

            width: parent.width
            visible: stock.found.length > 0
            spacing: 6

            Repeater {
                model: stock.found.length > chips.most
                       ? stock.found.slice(0, chips.most).concat("+" + (stock.found.length - chips.most)) : stock.found

                Surface {
                    required property string modelData

                    implicitWidth: label.width + 16
                    implicitHeight: 26
                    radius: 8
                    color: AppColors.panelBackground

                    Label {
                        id: label
                        anchors.centerIn: parent
                        text: parent.modelData
                        size: 12
                        font.weight: 600
                    }
                }
            }
        }
        Label {
            width: parent.width
            visible: stock.unclear !== ""
            text: Texts.translate("beadQuickStockInUnclear", {codes: stock.unclear})
            size: 13
            color: AppColors.warning
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            visible: stock.unknown !== ""
            text: Texts.translate("beadQuickStockInUnmatched", {codes: stock.unknown})
            size: 13
            color: AppColors.warning
            wrapMode: Text.Wrap
        }
    }

    footer: FilledButton {
        Layout.fillWidth: true
        implicitHeight: 48
        icon.name: "check"
        text: Texts.translate("beadQuickStockInConfirm")
        textWeight: 700
        // What is unclear would stay behind without its numbers.
        enabled: stock.found.length > 0 && (stock.places.length === 0 || stock.place !== undefined)
        loading: stock.booking.running
        onClicked: stock.book()
    }
}
