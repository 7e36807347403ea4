import Tessellane.Components

// The usual numbers of beads along the longer side, and the way to any other.
ChoiceChips {
    id: choice

    readonly property bool isOwn: !options.some(option => option.value === current)

    options: [36, 52, 72, 104, 156].map(value => ({value, label: String(value)}))

    ChoiceChip {
        text: Texts.translate("imageToPixelOwnSize") + (choice.isOwn ? " " + choice.current : "")
        selected: choice.isOwn
        onClicked: Layers.open("Tessellane.Creation/BoardSizeDialog", {boardSize: choice.current},
                               boardSize => { if (boardSize) choice.chosen(boardSize) })
    }
}
