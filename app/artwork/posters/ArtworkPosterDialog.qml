import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// Makes a poster of a published work.
PosterDialog {
    id: dialog

    required property var artwork

    title: Texts.translate("artworkPosterDialogTitle")
    fileName: "pixel_poster"
    awaited: [picture, portrait]
    isPreparing: work.loading.running
    hasFailed: work.loading.failure !== "" || picture.state !== RemotePicture.Ready
    onRetried: {
        work.load()
        picture.retry()
    }
    poster: ArtworkPoster {
        artwork: dialog.artwork
        colors: work.colors
        cover: picture
        avatar: portrait
    }

    PosterArtwork { id: work; artworkId: dialog.artwork.id }
    RemotePicture {
        id: picture
        address: dialog.artwork.previewUrl ?? ""
        asUser: ArtworkLooks.isPrivate(dialog.artwork)
        size: "800x0"
    }
    RemotePicture { id: portrait; address: dialog.artwork.author?.avatar ?? ""; size: "60x60" }
}
