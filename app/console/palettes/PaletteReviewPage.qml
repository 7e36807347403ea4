import QtQuick
import Tessellane.Components
import Tessellane.Console

// Shared palettes that wait for a moderator, and all others.
ConsolePage {
    id: page

    function showDetail(palette: var) {
        Layers.open("Tessellane.Console/PaletteReviewSheet", {detail: palettes.detailOf(palette.id)})
    }

    title: Texts.translate("adminColorGroupManagement")
    list: palettes
    parts: [{value: "review", label: Texts.translate("adminToReview")},
            {value: "all", label: Texts.translate("adminColorGroupTabAll")}]
    searchHint: Texts.translate("adminColorGroupSearchHint")
    explanation: Texts.translate({review: "adminColorGroupDescReview", all: "adminColorGroupDescAll"}[palettes.part])
    emptyIcon: "palette"
    emptyText: Texts.translate({review: "adminColorGroupEmptyReview", all: "adminColorGroupEmptyAll"}[palettes.part])
    choices: ChoiceChips {
        width: parent.width
        visible: palettes.part === "all"
        options: [{value: undefined, label: Texts.translate("adminAll")},
                  {value: 1, label: Texts.translate("adminStatusActive")},
                  {value: 0, label: Texts.translate("adminStatusTakenDown")}]
        current: palettes.status
        onChosen: value => palettes.status = value
    }
    delegate: ReviewCard {
        id: card
        queue: palettes
        hasLog: false
        tools: DecisionButton {
            text: Texts.translate("adminDetail")
            icon.name: "info"
            onClicked: page.showDetail(card.modelData)
        }

        ReviewedPaletteView {
            width: parent.width
            palette: card.modelData
            onOpened: page.showDetail(palette)
        }
    }

    PaletteReviews { id: palettes; part: "review" }
}
