import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// Patterns of the gallery to take. Pressing one shows it in the beads of the user before.
MotifGrid {
    id: grid

    // Whoever has opened the page gets the pattern.
    required property bool picking

    delegate: MotifCard {
        id: card

        required property var modelData

        text: modelData.caption || modelData.name
        picture: modelData.picture
        detail: Texts.translate("beadAdaptUsedColors", {count: modelData.colorCount})
        footButton: TonalButton {
            implicitHeight: 34
            horizontalPadding: 4 // the cards of a narrow window leave little room
            fillColor: "#F6C85F"
            color: "#6B4015"
            textWeight: 700
            text: Texts.translate(grid.picking ? "motifAtlasPlace" : "motifAtlasUse")
            Accessible.description: card.text
            loading: choice.taking.subjects.includes(card.modelData.id)
            onClicked: choice.take(card.modelData)
        }
        onClicked: Layers.open("Tessellane.Gallery/MotifDialog", {asset: modelData, picking: grid.picking},
                               wanted => { if (wanted) choice.take(modelData) })
    }

    MotifChoice {
        id: choice
        picking: grid.picking
        onPicked: pattern => Router.back(pattern)
    }
}
