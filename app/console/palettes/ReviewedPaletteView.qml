import QtQuick
import Tessellane.Components
import Tessellane.Console

// A shared palette with what moderators have to know of it. A press on its name shows all of it.
Column {
    id: view

    required property var palette
    readonly property var tones: ({toReview: AppColors.warning, manualReview: AppColors.accent,
                                   completed: AppColors.success})

    signal opened()

    spacing: 8

    BesidePicture {
        id: head
        width: parent.width
        picture: NetworkImageView {
            width: head.pictureWidth
            height: 0.75 * width
            radius: 10
            address: view.palette.preview
            fit: PictureView.Cover
            errorView: Icon { name: "palette"; color: AppColors.textSecondary }
        }

        ReviewedTitle {
            width: parent.width
            text: view.palette.name
            status: Texts.translate(view.palette.isListed ? "adminStatusActive" : "adminStatusTakenDown")
            tone: view.palette.isListed ? AppColors.success : AppColors.danger
            onClicked: view.opened()
        }
        Label {
            width: parent.width
            text: Texts.translate("adminColorGroupItemMeta", {
                count: view.palette.colorCount, id: String(view.palette.id),
                author: view.palette.author ? view.palette.author.displayName : Texts.translate("userUnknown")
            })
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Flow {
            width: parent.width
            spacing: 6

            Repeater {
                model: [
                    view.palette.isOfficial ? ["adminOfficial", "#2196F3"] : null,
                    view.palette.isShared ? ["adminVisibilityPublic", "#009688"] : null,
                    view.palette.isRecommended ? ["adminRecommended", "#FF9800"] : null
                ].filter(Boolean)

                ToneLabel {
                    required property var modelData

                    text: Texts.translate(modelData[0])
                    textSize: 11
                    tone: modelData[1]
                }
            }
            ToneLabel {
                text: ReviewLooks.stageText(view.palette.reviewStage)
                textSize: 11
                tone: view.tones[view.palette.reviewStage] ?? AppColors.textSecondary
            }
        }
    }
    ReviewedText {
        width: parent.width
        text: view.palette.description?.trim() ?? ""
        size: 13
    }
    ReviewRemark { width: parent.width; text: view.palette.reviewRemark ?? "" }
    Label {
        width: parent.width
        text: Texts.translate("adminColorGroupStats", {
            views: view.palette.viewCount, uses: view.palette.useCount, likes: view.palette.likeCount
        })
        size: 12
        color: AppColors.textSecondary
    }
}
