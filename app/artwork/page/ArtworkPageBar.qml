import QtQuick
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// The title of a work between the way back and what else can be done with it.
PageBar {
    id: bar

    required property ShownArtwork page
    readonly property var artwork: page.record

    color: "transparent"
    title: artwork?.title.trim() || Texts.translate(artwork ? "artworkUntitled" : "artworkDetailTitle")
    onBack: Router.back()

    IconButton {
        visible: Boolean(bar.artwork) && !bar.page.isGone
        icon.name: "share"
        text: Texts.translate("artworkSharePoster")
        onClicked: ArtworkActions.run("sharePoster", bar.artwork)
    }
    IconButton {
        enabled: bar.page.complete
        icon.name: "more_horiz"
        text: Texts.translate("artworkMore")
        Accessible.role: Accessible.ButtonMenu
        onClicked: Layers.open("Tessellane.Community/ArtworkActionSheet", {parent: this, artwork: bar.artwork})
    }
}
