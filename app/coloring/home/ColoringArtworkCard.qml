import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// A work of the community that can be coloured.
ColoringCard {
    id: card

    required property var modelData
    required property ColoringHome home

    work: modelData
    difficulty: work.coloringDifficulty
    isCompleted: work.hasCompletedChallenge
    onClicked: home.open(work)
    onMenuWanted: Layers.open("Tessellane.Components/ActionMenu", {parent: this, title: text, entries: [
        {value: "keep", icon: "bookmark_add", label: Texts.translate("coloringHomeSaveToMyColoring")},
        {value: "show", icon: "visibility", label: Texts.translate("coloringHomeViewDetail")}
    ]}, answer => {
        if (answer === "keep")
            home.keep(work)
        else if (answer === "show")
            Router.push("artworkDetail", {artworkId: work.id}, work)
    })
}
