import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// Shows what somebody has made beside the pattern, and saves that as a picture.
PosterDialog {
    id: dialog

    required property var artwork
    required property var homework

    title: Texts.translate("homeworkCompareAction")
    fileName: "homework_compare"
    awaited: [drawn, made]
    hasFailed: awaited.some(picture => picture.state !== RemotePicture.Ready)
    isShown: true
    canBeSent: true
    poster: HomeworkComparison {
        artwork: dialog.artwork
        homework: dialog.homework
        pattern: drawn
        photo: made
    }

    RemotePicture {
        id: drawn
        address: dialog.artwork.previewUrl ?? ""
        asUser: ArtworkLooks.isPrivate(dialog.artwork)
        size: "800x0"
    }
    RemotePicture { id: made; address: dialog.homework.cover; size: "800x0" }
}
