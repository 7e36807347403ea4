import QtQuick
import Tessellane.Components
import Tessellane.Console

// Photos of the beads that authors have put to their works.
ConsolePage {
    title: Texts.translate("adminRealPhotoReview")
    list: photos
    parts: [{value: 2, label: Texts.translate("adminToReview")}, {value: 1, label: Texts.translate("adminPassed")},
            {value: 3, label: Texts.translate("adminNotPassed")}]
    filters: SuspectChip { queue: photos }
    emptyIcon: "photo_camera"
    emptyText: Texts.translate(photos.part === 2 ? "adminPhotosNone" : "adminNothingHere")
    delegate: ReviewCard {
        id: card
        queue: photos
        subject: view.name
        hasLog: false

        ReviewedPhotosView { id: view; width: parent.width; photos: card.modelData }
    }

    PhotoReviews { id: photos; part: 2 }
}
