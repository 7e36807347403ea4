import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.Forum

// Photos of the beads of a work. A press on one shows it closely, one on the title the page of the work.
Column {
    id: view

    required property var photos
    readonly property string name:
        photos.artworkTitle.trim() || Texts.translate("adminTargetArtwork", {id: String(photos.artworkId)})
    readonly property var looks: ({1: ["adminPassed", AppColors.success], 2: ["adminToReview", AppColors.warning],
                                   3: ["adminNotPassed", AppColors.danger]})[photos.status]
                                 ?? ["adminUnknown", AppColors.textSecondary]

    spacing: 10

    ReviewedTitle {
        width: parent.width
        text: view.name
        status: Texts.translate(view.looks[0])
        tone: view.looks[1]
        onClicked: Router.push("artworkDetail", {artworkId: view.photos.artworkId})
    }
    Label {
        width: parent.width
        text: Texts.translate("adminPhotosBy", {name: view.photos.authorNickname})
        size: 12
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
    SuggestionPictures { width: parent.width; addresses: view.photos.images.map(photo => photo.url) }
    AiReviewBadge {
        width: parent.width
        visible: verdict !== 0
        verdict: view.photos.aiReviewStatus
        score: view.photos.aiReviewScore
        reason: view.photos.aiReviewReason ?? ""
    }
}
