import QtQuick
import Tessellane.Components
import Tessellane.Console

// A homework with its photos, and what there is to know of it. A press on the cover shows all photos, one on the title
// the page of the work.
Column {
    id: view

    required property var homework
    readonly property string name:
        homework.artworkTitle.trim() || Texts.translate("adminTargetArtwork", {id: String(homework.artworkId)})
    readonly property var looks: ({1: ["adminPassed", AppColors.success], 2: ["adminToReview", AppColors.warning],
                                   3: ["adminStatusTakenDown", AppColors.danger]})[homework.statusCode]
                                 ?? ["adminUnknown", AppColors.textSecondary]
    readonly property var facts: [
        homework.totalBeads > 0 ? Texts.translate("adminBeadCount", {count: homework.totalBeads}) : "",
        homework.spentSeconds > 0
            ? Texts.translate("adminMinuteCount", {count: Math.floor(homework.spentSeconds / 60)}) : "",
        homework.brandName.trim(),
        Texts.translate("adminPhotoCount", {count: homework.photoCount})
    ]

    function yesOrNo(value: int): string { return Texts.translate(value === 1 ? "commonYes" : "commonNo") }

    spacing: 10

    ReviewedTitle {
        width: parent.width
        text: view.name
        status: Texts.translate(view.looks[0])
        tone: view.looks[1]
        onClicked: Router.push("artworkDetail", {artworkId: view.homework.artworkId})
    }
    Item {
        width: parent.width
        height: Math.max(cover.height, words.height)

        BareButton {
            id: cover
            readonly property bool isThere: view.homework.cover !== ""
            width: height
            height: isThere ? 112 : 0
            visible: isThere
            focusRadius: 12
            text: Texts.translate("adminShowPhotos")
            contentItem: NetworkImageView { radius: 12; address: view.homework.cover }
            onClicked: Layers.open("Tessellane.Components/PictureViewer", {
                pictures: view.homework.photos.map(photo => ({url: photo.url, title: view.name})), index: 0
            })
        }
        Column {
            id: words
            x: cover.isThere ? cover.width + 12 : 0
            width: parent.width - x
            spacing: 6

            Label {
                width: parent.width
                text: Texts.translate("adminSubmittedBy", {
                    name: view.homework.user?.displayName || Texts.translate("commentAnonymous")
                })
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
            ReviewedText {
                width: parent.width
                text: view.homework.content.trim() || Texts.translate("adminNoWords")
            }
            FactChips { width: parent.width; facts: view.facts; textSize: 11 }
            Label {
                width: parent.width
                visible: view.homework.photos.length > 1
                text: Texts.translate("adminMorePhotos", {count: view.homework.photos.length})
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
    }
    AiReviewBadge {
        width: parent.width
        visible: verdict !== 0 || view.homework.reviewStage === 1
        verdict: view.homework.aiReviewStatus
        score: view.homework.aiReviewScore
        reason: view.homework.aiReviewReason ?? ""
        details: verdict === 0 ? "" : Texts.translate("adminAiDetails", {
            physical: view.yesOrNo(view.homework.aiReviewPhysical), match: view.yesOrNo(view.homework.aiReviewMatch),
            reuse: view.yesOrNo(view.homework.aiReviewReuse)
        })
    }
}
