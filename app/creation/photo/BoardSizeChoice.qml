import Tessellane.Components

// The usual numbers of beads along the longer side, and the way to any other.
ChoiceChips {
    id: choice

    // How each of them is written.
    property var labelOf: side => String(side)
    readonly property bool isOwn: !options.some(option => option.value === current)

    options: [36, 52, 72, 104, 156].map(side => ({value: side, label: labelOf(side)}))

    ChoiceChip {
        readonly property string title: Texts.translate("imageToPixelOwnSize")

        text: choice.isOwn ? `${choice.current} px (${title})` : title
        selected: choice.isOwn
        onClicked: Layers.open("Tessellane.Creation/BoardSizeDialog", {boardSize: choice.current},
                               boardSize => { if (boardSize) choice.chosen(boardSize) })
    }
}
