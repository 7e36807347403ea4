import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Library

// A work that the user has published: `PublishedCard { work: publishedWork; onClicked: … }`.
WorkCard {
    id: card

    required property var work
    readonly property var artwork: work.artwork
    // It is on its way here.
    readonly property bool isBusy: ArtworkDocuments.opening.includes(work.id)
    readonly property real ratio: ArtworkLooks.ratio(artwork, 0.35, 2.8)

    function showMenu(place = {parent: moreButton}) {
        Layers.open("Tessellane.Community/ArtworkActionSheet", Object.assign({artwork}, place))
    }

    pressedScale: isBusy ? 1 : 0.97
    text: work.name
    tint: Math.abs(work.id) % 4
    sizeText: artwork.gridCols + "×" + artwork.gridRows + (isCompact || artwork.colorCount <= 0 ? ""
        : " · " + Texts.translate("libraryColorCount", {count: artwork.colorCount}))
    detail: work.age
    stageText: ArtworkLooks.statusText(artwork.status)
    stageColor: ArtworkLooks.statusColor(artwork.status)
    Keys.onMenuPressed: showMenu()

    TapHandler {
        acceptedButtons: Qt.RightButton
        enabled: !card.isBusy
        onTapped: point => card.showMenu({parent: card, x: point.position.x, y: point.position.y})
    }

    paper: [
        NetworkImageView {
            readonly property real room: card.isCompact ? 6 : 12

            anchors { centerIn: parent; verticalCenterOffset: (room - card.footRoom) / 2 }
            width: Math.max(0, Math.min(parent.width - 2 * room, (parent.height - room - card.footRoom) * card.ratio))
            height: width / card.ratio
            address: card.artwork.previewUrl ?? ""
            asUser: ArtworkLooks.isPrivate(card.artwork)
            fit: PictureView.Contain
            radius: 6
            showLoadingIndicator: false
            errorView: Icon { name: "cloud_off"; size: 26; color: "#40332B25" }
        },
        Surface {
            x: 6
            y: 6
            width: card.isCompact ? 18 : 24
            height: width
            radius: width / 2
            color: card.work.isHere ? AppColors.accent : "#8C000000"

            Icon {
                anchors.centerIn: parent
                name: card.work.isHere ? "cloud_done" : "cloud_queue"
                size: card.isCompact ? 11 : 14
                color: card.work.isHere ? AppColors.textOnAccent : "white"
            }
            HoverHandler { id: pointer }
            Hint {
                text: Texts.translate(card.work.isHere ? "libraryPublishedHere" : "libraryPublishedInCloud")
                shown: pointer.hovered
            }
        },
        LaterView {
            anchors.fill: parent
            z: 2 // above the size, too
            visible: card.isBusy
            sourceComponent: Rectangle {
                radius: 13
                color: "#52000000"

                LoadingAnimation { anchors.centerIn: parent; color: "white" }
            }
        }
    ]

    MoreButton {
        id: moreButton
        x: card.width - width - y
        y: isCompact ? 9 : 12
        isCompact: card.isCompact
        onClicked: card.showMenu()
    }
}
