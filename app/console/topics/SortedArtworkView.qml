import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Console

// A work in a topic. A press on its picture shows it closely, one on its title its page.
BesidePicture {
    id: view

    required property var artwork
    readonly property string name: artwork.title.trim() || Texts.translate("artworkUntitled")

    picture: BareButton {
        width: 56
        height: 56
        focusRadius: 10
        enabled: view.artwork.picture !== ""
        text: Texts.translate("imagePreviewTitle")
        contentItem: ArtworkCover { radius: 10; artwork: ({previewUrl: view.artwork.picture}) }
        onClicked: Layers.open("Tessellane.Components/PictureViewer", {
            pictures: [{url: view.artwork.picture, title: view.artwork.title}], isPattern: true
        })
    }

    TextLink {
        width: Math.min(implicitWidth, parent.width)
        text: view.name
        size: 14
        color: AppColors.textPrimary
        onClicked: Router.push("artworkDetail", {artworkId: view.artwork.id})
    }
    Label {
        width: parent.width
        text: ["#" + view.artwork.id, view.artwork.author?.displayName].filter(Boolean).join(" · ")
        size: 12
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
}
