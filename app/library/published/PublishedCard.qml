import QtQuick
import Tessellane.Components
import Tessellane.Library

// A work that the user has published: `PublishedCard { work: publishedWork; onClicked: … }`.
WorkCard {
    id: card

    required property var work
    readonly property var artwork: work.artwork
    readonly property real ratio: artwork.gridRows > 0
        ? Math.max(0.35, Math.min(artwork.gridCols / artwork.gridRows, 2.8)) : 1
    readonly property var statusTexts: ({normal: "profileFilterPublic", "private": "profileFilterPrivate",
                                         reviewing: "publishResultReviewing", takenDown: "workflowStatusTakenDown"})

    text: work.name
    tint: Math.abs(work.id) % 4
    sizeText: artwork.gridCols + "×" + artwork.gridRows + (isCompact || artwork.colorCount <= 0 ? ""
        : " · " + Texts.translate("libraryColorCount", {count: artwork.colorCount}))
    detail: work.age
    stageText: Texts.translate(statusTexts[artwork.status])
    stageColor: ({normal: AppColors.success, "private": AppColors.textSecondary,
                  reviewing: AppColors.warning})[artwork.status] ?? AppColors.danger

    paper: [
        NetworkImageView {
            readonly property real room: card.isCompact ? 6 : 12

            anchors.centerIn: parent
            width: Math.max(0, Math.min(parent.width - 2 * room, (parent.height - 2 * room) * card.ratio))
            height: width / card.ratio
            address: card.artwork.previewUrl ?? ""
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
        }
    ]
}
