import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// The title of a work between the way back and what else can be done with it.
Item {
    id: bar

    required property ArtworkPage page
    readonly property var artwork: page.record

    RowLayout {
        anchors { fill: parent; leftMargin: 8; rightMargin: 8 }
        spacing: 8

        IconButton {
            icon.name: "arrow_back"
            color: AppColors.textPrimary
            text: Texts.translate("commonBack")
            onClicked: Router.back()
        }
        // As wide as what stands at the end, so that the title is in the middle.
        Item { implicitWidth: 40; visible: poster.visible }
        Label {
            Layout.fillWidth: true
            text: bar.artwork?.title.trim()
                  || Texts.translate(bar.artwork ? "artworkUntitled" : "artworkDetailTitle")
            Accessible.role: Accessible.Heading
            size: 17
            leading: 1.25
            font.weight: 800
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        IconButton {
            id: poster
            visible: Boolean(bar.artwork) && !bar.page.isGone && ArtworkActions.offers("sharePoster")
            icon.name: "share"
            text: Texts.translate("artworkSharePoster")
            onClicked: ArtworkActions.run("sharePoster", bar.artwork)
        }
        IconButton {
            enabled: bar.page.complete
            icon.name: "more_horiz"
            text: Texts.translate("artworkMore")
            Accessible.role: Accessible.ButtonMenu
            onClicked: Layers.open("Tessellane.Community/ArtworkActionSheet", {artwork: bar.artwork})
        }
    }
}
