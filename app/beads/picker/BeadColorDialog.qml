import QtQuick
import Tessellane.Beads
import Tessellane.Components

// Lets the user mix the colour of a bead and write its code. Answers with both, like {code: "A01", color: "#FF0000"}.
InputDialog {
    id: dialog

    property color initial: "black"
    property alias code: field.text
    // Of the same system, to start from. Each is {code, color}.
    property var others: []

    preferredWidth: 480
    contentSpacing: 12
    title: Texts.translate("beadCustomPickColor")
    confirmIcon: "check"
    onConfirmed: closeWith({code: code.trim(), color: "#" + own.hex})

    MixedColor { id: own; color: dialog.initial }

    ColorField {
        width: parent.width
        implicitHeight: Math.max(100, Math.min(200, dialog.windowHeight * 0.2))
        mixed: own
    }
    HueSlider { width: parent.width; mixed: own }
    Row {
        width: parent.width
        spacing: 12

        Swatch { width: (parent.width - 12) / 2; height: field.height; radius: 10; color: own.color }
        BeadCodeField { id: field; width: (parent.width - 12) / 2 }
    }
    ColorNumbers { width: parent.width; mixed: own; hasAlpha: false }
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
            focusRadius: 11
            text: modelData.code
            onClicked: own.color = modelData.color

            contentItem: Swatch { radius: 8; color: cell.modelData.color }
            Hint { text: cell.text; shown: cell.hovered || cell.visualFocus }
        }
    }
}
