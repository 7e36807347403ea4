import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// What a work is called, where it comes from, and how often it was seen.
Column {
    id: block

    required property var artwork
    property bool complete: true

    spacing: 12

    component Figure: Row {
        property alias symbol: icon.name
        property alias text: label.text

        spacing: 5

        Icon { id: icon; anchors.verticalCenter: parent.verticalCenter; size: 15; color: AppColors.textSecondary }
        Label { id: label; size: 12.5; leading: 1.3; color: AppColors.textSecondary }
    }

    RowLayout {
        width: parent.width
        spacing: 10

        Label {
            Layout.fillWidth: true
            text: block.artwork.title.trim() || Texts.translate("artworkUntitled")
            size: 27
            leading: 1.25
            font.weight: 900
            wrapMode: Text.Wrap
        }
        ToneLabel {
            Layout.alignment: Qt.AlignTop
            Layout.topMargin: 5
            visible: block.complete
            text: Texts.translate(block.artwork.isOriginal ? "artworkOriginal" : "artworkRepost")
            tone: block.artwork.isOriginal ? AppColors.success : AppColors.warning
        }
    }
    Row {
        spacing: 8

        ToneLabel {
            visible: block.artwork.artworkType === 2
            text: Texts.translate("artworkAnimation")
        }
        ToneLabel {
            visible: block.complete && block.artwork.status !== "normal"
            text: ArtworkLooks.statusText(block.artwork.status)
            tone: ArtworkLooks.statusColor(block.artwork.status)
        }
    }
    Flow {
        width: parent.width
        spacing: 18

        Figure {
            symbol: "schedule"
            text: block.artwork.publishedAt
                  ? Texts.translate("artworkInfoPublished", {date: DetailTexts.day(block.artwork.publishedAt)})
                  : Texts.translate("artworkInfoPublishedLately")
        }
        Figure { symbol: "visibility"; text: block.artwork.viewsCount }
        Figure { symbol: "download"; text: block.artwork.downloadsCount }
    }
    Divider { width: parent.width }
    ExpandableText {
        width: parent.width
        visible: text !== ""
        text: block.artwork.description ?? ""
    }
    BasedOnCard {
        width: parent.width
        visible: Boolean(source)
        source: block.artwork.sourceArtwork
    }
}
