import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// Patterns of the gallery to take. Pressing one shows it before in the beads that it will have.
MotifGrid {
    id: grid

    // See MotifChoice.
    required property string canvasBrand

    signal picked(pattern: var)

    delegate: MotifCard {
        id: card

        required property var modelData

        text: modelData.caption(Language.code) || modelData.name(Language.code)
        picture: modelData.picture
        detail: Texts.translate("beadAdaptUsedColors", {count: modelData.colorCount})
        footButton: TonalButton {
            implicitHeight: 34
            horizontalPadding: 4 // the cards of a narrow window leave little room
            fillColor: "#F6C85F"
            color: "#6B4015"
            textWeight: 700
            text: Texts.translate(grid.canvasBrand ? "motifAtlasPlace" : "motifAtlasUse")
            Accessible.description: card.text
            loading: choice.taking.subjects.includes(card.modelData.id)
            onClicked: choice.take(card.modelData)
        }
        onClicked: {
            if (choice.taking.running) // and the grid may go before he has looked
                return
            Layers.open("Tessellane.Gallery/MotifDialog", {asset: modelData, canvasBrand: grid.canvasBrand},
                        wanted => { if (wanted) choice.take(modelData) })
        }
    }

    MotifChoice {
        id: choice
        canvasBrand: grid.canvasBrand
        onPicked: pattern => grid.picked(pattern)
    }
}
