import QtQuick
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// A published work on a sheet of paper, to be printed or sent. All of it grows with its width.
PosterPaper {
    id: poster

    required property var artwork
    // Each an ArtworkColor.
    required property var colors
    required property RemotePicture cover
    required property RemotePicture avatar

    readonly property string link: WebPages.linkInto("/artworks/" + artwork.id)
    readonly property string authorName: artwork.author?.displayName ?? ""
    readonly property string colorCount:
        Texts.translate("editorColorCount", {count: artwork.visibleColorCount || artwork.colorCount || colors.length})

    unit: width / 420
    height: width / 0.75

    Column {
        id: head
        x: 24 * poster.unit
        y: 22 * poster.unit
        width: parent.width - 2 * x
        spacing: 10 * poster.unit

        PosterHead {
            width: parent.width
            unit: poster.unit
            title: poster.artwork.title.trim() || Texts.translate("artworkUntitled")
            facts: [
                {text: poster.colorCount, ink: "#B64D63", ground: "#F8E0E5"},
                {text: Texts.formatThousands(poster.artwork.totalBeads) + " " + Texts.translate("beadQuantityUnit"),
                 ink: "#498347", ground: "#E4F0DE"},
                {text: poster.artwork.gridCols + " × " + poster.artwork.gridRows, ink: "#397AC0", ground: "#E4EFFB"}
            ]
        }
        PosterAuthor {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: poster.authorName.trim() !== ""
            unit: poster.unit
            maximumWidth: parent.width
            name: poster.authorName
            avatar: poster.avatar
        }
    }
    PosterStage {
        anchors { top: head.bottom; bottom: foot.top; left: head.left; right: head.right }
        anchors { topMargin: 8 * unit; bottomMargin: 10 * unit }
        unit: poster.unit
        picture: poster.cover
    }
    Column {
        id: foot
        anchors { bottom: parent.bottom; bottomMargin: 15 * poster.unit }
        x: head.x
        width: head.width
        spacing: 10 * poster.unit

        PosterPalette {
            width: parent.width
            visible: entries.length > 0
            unit: poster.unit
            colors: poster.colors
            count: poster.colorCount
        }
        Rectangle {
            width: parent.width
            height: code.height + 20 * poster.unit
            radius: 13 * poster.unit
            color: "#F2E6D5"

            Column {
                anchors { left: parent.left; right: code.left; margins: 10 * poster.unit }
                anchors.verticalCenter: parent.verticalCenter
                spacing: 4 * poster.unit

                component Line: Label {
                    width: parent.width
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                Line {
                    text: Texts.translate("artworkPosterQrTitle")
                    size: 12 * poster.unit
                    font.weight: 900
                    color: "#493B31"
                }
                Line { text: Texts.translate("artworkPosterQrSubtitle"); size: 8 * poster.unit; color: "#8E7C6E" }
                Line { text: Texts.translate("artworkPosterQrSlogan"); size: 7 * poster.unit; color: "#A18D7C" }
            }
            PosterCode {
                id: code
                anchors { right: parent.right; rightMargin: 10 * poster.unit; verticalCenter: parent.verticalCenter }
                unit: poster.unit
                link: poster.link
                hint: Texts.translate("artworkPosterScanHint")
            }
        }
        PosterFoot { width: parent.width; unit: poster.unit; link: poster.link }
    }
}
