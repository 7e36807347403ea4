import QtQuick
import Tessellane.Components

// The sizes that most patterns have, and the way to all others.
Flow {
    id: row

    required property size canvas
    readonly property var usual: [Qt.size(26, 26), Qt.size(29, 29), Qt.size(40, 40)]
    // The last other one stands before them. It stays there, so that none slides away below the pointer.
    property var others: []

    signal chosen(canvas: size)

    spacing: 6
    Accessible.role: Accessible.Grouping
    onCanvasChanged: if (!usual.includes(canvas)) others = [canvas]

    Repeater {
        model: row.others.concat(row.usual)

        ChoiceChip {
            required property size modelData

            text: modelData.width + "×" + modelData.height
            selected: modelData === row.canvas
            tick: ChoiceChip.Beside
            onClicked: row.chosen(modelData)
        }
    }
    ChoiceChip {
        text: Texts.translate("more")
        icon.name: "expand_more"
        onClicked: Layers.open("Tessellane.Creation/CanvasSizeSheet", {canvas: row.canvas},
                               size => { if (size) row.chosen(size) })
    }
}
