import QtQuick
import Tessellane.Beads
import Tessellane.Components

// Lets the user mix the colour of a bead and write its code. Answers with both, like {code: "A01", color: "#FF0000"}.
ColorMixingDialog {
    id: dialog

    property alias code: field.text
    // Of the same system, to start from. Each is {code, color}.
    property var others: []

    title: Texts.translate("beadCustomPickColor")
    fieldShare: 0.2
    onConfirmed: closeWith({code: code.trim(), color: "#" + mixed.hex})

    BeadCodeField { id: field; width: parent.width }
    ColorNumbers { width: parent.width; mixed: dialog.mixed; hasAlpha: false }
    SwatchGrid {
        id: grid
        width: parent.width
        height: Math.min(2, Math.ceil(count / perLine)) * cellHeight
        visible: count > 0
        cellWidth: Math.floor(width / Math.floor(width / 40))
        cellHeight: 40
        model: dialog.others

        delegate: SwatchButton {
            id: cell

            required property var modelData

            width: grid.cellWidth
            height: grid.cellHeight
            padding: 4
            focusRadius: 0
            text: modelData.code
            onClicked: dialog.mixed.color = modelData.color

            contentItem: BlockBox { color: cell.modelData.color; hasShadow: false }
            Hint { text: cell.text; shown: cell.hovered || cell.visualFocus }
        }
    }
}
