import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Puts beads of one colour into the stock, takes some out, or sets how many there are: "in", "out" or "set". Answers
// with true once that is done.
BottomSheet {
    id: sheet

    property alias bead: color.bead
    required property string mode
    // What the ledger keeps with it.
    property string note

    StockedColor {
        id: color
        onSaved: sheet.closeWith(true)
    }

    Column {
        width: parent.width
        spacing: 14

        BeadHeading {
            width: parent.width
            bead: sheet.bead
            title: Texts.translate({in: "beadStockIn", out: "beadStockOut"}[sheet.mode] ?? "beadStockCorrectQty")
            subtitle: Texts.translate("beadViewerCurrentStock", {count: sheet.bead.quantity})
        }
        CountField {
            id: field
            width: parent.width
            placeholderText: Texts.translate("beadFieldQty")
            focus: true
            errorText: color.saving.failure && Texts.translate(color.saving.failure)
            onAccepted: confirmButton.clicked()

            // As long as nobody writes there, it shows how many there are.
            readonly property string present: sheet.mode === "set" ? sheet.bead.quantity : ""
            property bool isWritten: false
            onPresentChanged: {
                if (isWritten)
                    return
                text = present
                selectAll()
            }
            onTextEdited: isWritten = true
            Component.onCompleted: text = present
        }
        Flow {
            width: parent.width
            visible: sheet.mode !== "set"
            spacing: 8

            Repeater {
                model: [500, 1000, 1200]

                ChoiceChip {
                    required property int modelData

                    text: "+" + modelData
                    Accessible.role: Accessible.Button
                    Accessible.checkable: false
                    onClicked: field.text = Number(field.text) + modelData
                }
            }
        }
        FilledButton {
            id: confirmButton
            width: parent.width
            textWeight: 700
            text: Texts.translate("editorConfirm")
            loading: color.saving.running
            onClicked: color.book(sheet.mode, field.text, sheet.note)
        }
    }
}
