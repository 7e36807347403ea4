import Tessellane.Components
import Tessellane.Creation

// The usual numbers of beads along the longer side, and the way to any other.
ChipChoice {
    id: choice

    required property PhotoPattern photo
    readonly property int boardSize: photo.settings.boardSize
    readonly property bool isOwn: !options.some(option => option.value === boardSize)

    options: [36, 52, 72, 104, 156].map(value => ({value, label: String(value)}))
    current: boardSize
    onChosen: boardSize => photo.change({boardSize})

    ChoiceChip {
        text: Texts.translate("imageToPixelOwnSize") + (choice.isOwn ? " " + choice.boardSize : "")
        selected: choice.isOwn
        onClicked: Layers.open("Tessellane.Creation/BoardSizeDialog", {boardSize: choice.boardSize},
                               boardSize => { if (boardSize) choice.photo.change({boardSize}) })
    }
}
