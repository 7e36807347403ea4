import QtQuick
import QtQuick.Templates as T
import Tessellane.Beads
import Tessellane.Components

// Makes a colour system of the user's own, or changes one.
Page {
    id: page

    // Empty for a new one.
    property string systemId

    // The keyboard goes on with the next colour.
    function remove(index: int, byKey: bool) {
        editor.rows.remove(index)
        grid.forceLayout()
        if (byKey)
            grid.itemAtIndex(Math.min(index, grid.count - 1))?.seekRemover()
    }

    function pickColor(index: int, row: var) {
        Layers.open("Tessellane.Beads/BeadColorDialog",
                    {initial: row.hex, code: row.code, others: editor.rows.othersThan(index)}, answer => {
            if (!answer)
                return
            editor.rows.setColor(index, answer.color)
            if (answer.code !== "")
                editor.rows.writeCode(index, answer.code)
        })
    }

    title: Texts.translate(systemId ? "beadCustomEditTitle" : "beadCustomNewSystem")
    breadth: Metrics.Broad
    actions: [
        IconButton {
            visible: page.systemId !== ""
            icon.name: "delete_outline"
            text: Texts.translate("beadCustomDelete")
            loading: editor.removing.running
            onClicked: Layers.confirm({title: text, message: Texts.translate("beadCustomDeleteHint", {name: editor.name}),
                                       confirmLabel: Texts.translate("editorDelete"), destructive: true},
                                      () => editor.remove())
        },
        FilledButton {
            text: Texts.translate("exitConfirmSave")
            loading: editor.saving.running
            onClicked: editor.save()
        }
    ]

    CustomColorSystemEditor {
        id: editor
        onSaved: page.leave()
        onRemoved: page.leave()
    }
    Component.onCompleted: editor.begin(systemId)

    GridView {
        id: grid

        readonly property real gap: 10

        x: page.margin
        width: parent.width - 2 * x + gap
        height: parent.height
        focus: true
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        cacheBuffer: 0 // as in SwatchGrid
        displayMarginBeginning: cellHeight // a row more at either end, where the keyboard leads to
        displayMarginEnd: cellHeight
        cellWidth: width / Math.max(3, Math.floor(width / 150))
        cellHeight: (cellWidth - gap) / 0.92 + gap
        T.ScrollBar.vertical: ThinScrollBar {}

        header: Column {
            width: grid.width - grid.gap
            topPadding: 8
            bottomPadding: 12
            spacing: 12

            TextInputField {
                width: parent.width
                label: Texts.translate("beadCustomNameLabel")
                placeholderText: Texts.translate("beadCustomUnnamed")
                lengthLimit: 60
                text: editor.name
                onTextChanged: editor.name = text
            }
            Flow {
                width: parent.width
                spacing: 8

                TextInputField {
                    id: slotCount
                    width: 64
                    implicitHeight: 40
                    padding: 8
                    text: "12"
                    lengthLimit: 3
                    selectsOnFocus: true
                    inputMethodHints: Qt.ImhDigitsOnly
                    horizontalAlignment: TextInput.AlignHCenter
                    filter: text => text.replace(/\D/g, "")
                    Accessible.name: Texts.translate("beadCustomSlotCount")
                    onAccepted: editor.addQuickSlots(Number(text))
                }
                TonalButton {
                    icon.name: "grid_view"
                    text: Texts.translate("beadCustomQuickSlot")
                    onClicked: editor.addQuickSlots(Number(slotCount.text))
                }
                OutlinedButton {
                    icon.name: "description"
                    text: Texts.translate("beadTextImport")
                    onClicked: Layers.open("Tessellane.Beads/ColorTextImportSheet", {},
                                           text => { if (text !== undefined) editor.importText(text) })
                }
                OutlinedButton {
                    icon.name: "upload_file"
                    text: Texts.translate("beadImportFile")
                    loading: editor.importing.running
                    onClicked: editor.importFile()
                }
            }
            Label {
                width: parent.width
                topPadding: 40
                visible: grid.count === 0
                text: Texts.translate("beadCustomEmptyHint")
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            Flow {
                width: parent.width
                visible: grid.count > 0
                spacing: 12

                Label {
                    text: Texts.translate("beadCustomColorCount", {count: editor.rows.colorCount})
                    font.weight: 700
                }
                Label { text: Texts.translate("beadCustomPickHint"); color: AppColors.textSecondary }
            }
        }
        model: editor.rows
        delegate: CustomColorTile {
            required property int index
            required property var modelData

            width: grid.cellWidth - grid.gap
            height: grid.cellHeight - grid.gap
            hex: modelData.hex
            code: modelData.code
            onCodeChanged: editor.rows.writeCode(index, code)
            onPressed: page.pickColor(index, modelData)
            onRemoved: page.remove(index, isSought)
            onIsSoughtChanged: if (isSought) grid.positionViewAtIndex(index, GridView.Contain)
        }
    }
}
