import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Console

// A work with what moderators have to know of it. A press on the picture shows it closely, one on the title its page.
Column {
    id: view

    required property var artwork
    readonly property string name:
        artwork.title.trim() || Texts.translate("adminTargetArtwork", {id: String(artwork.id)})

    spacing: 8

    BesidePicture {
        id: head
        width: parent.width
        picture: BareButton {
            width: visible ? head.pictureWidth : 0
            height: width
            visible: Boolean(view.artwork.previewUrl)
            focusRadius: 10
            text: Texts.translate("imagePreviewTitle")
            contentItem: ArtworkCover { radius: 10; artwork: ({previewUrl: view.artwork.previewUrl}) }
            onClicked: Layers.open("Tessellane.Components/PictureViewer", {
                pictures: [{url: view.artwork.previewUrl, title: view.artwork.title}], isPattern: true
            })
        }

        ReviewedTitle {
            width: parent.width
            text: view.name
            status: ReviewLooks.statusText(view.artwork.status)
            tone: ReviewLooks.statusTone(view.artwork.status)
            onClicked: Router.push("artworkDetail", {artworkId: view.artwork.id})
        }
        Label {
            width: parent.width
            text: ["#" + view.artwork.id, ReviewLooks.stageText(view.artwork.reviewStage), view.artwork.day || "-"]
                .join(" · ")
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
    ReviewedText {
        width: parent.width
        text: view.artwork.description?.trim() ?? ""
        size: 13
    }
    ReviewRemark { width: parent.width; text: view.artwork.reviewRemark ?? "" }
    Flow {
        width: parent.width
        visible: view.artwork.editorialTags.length + view.artwork.userTags.length > 0
        spacing: 4

        Repeater {
            model: view.artwork.editorialTags
            ToneLabel { required property string modelData; maximumWidth: parent.width; text: modelData }
        }
        Repeater {
            model: view.artwork.userTags
            ToneLabel {
                required property string modelData

                maximumWidth: parent.width
                text: modelData
                tone: AppColors.textSecondary
            }
        }
    }
}
