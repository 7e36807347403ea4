import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// All that the user says of a pattern before it goes to the community.
FormPage {
    id: page

    readonly property var album: form.values.album
    readonly property string remark: form.photosRemark

    Ground.isPaper: true
    ground: WarmBackdrop { anchors.fill: parent }
    title: Texts.translate(form.isUpdate ? "updateTitle" : "publishTitle")
    subtitle: Texts.translate("publishSubtitle")
    sendLabel: Texts.translate(form.isUpdate ? "updateSubmit" : "publishSubmit")
    sendSymbol: form.isUpdate ? "published_with_changes" : "auto_awesome"
    staysOpen: !form.isUpdate
    titlesFields: false // they stand below titles

    PublishPreview { width: parent.width; form: page.form }
    Column {
        width: parent.width
        spacing: 12

        SectionHeading {
            width: parent.width
            symbol: "brush"
            text: Texts.translate("publishSectionArtworkInfo")
        }
        ArtworkTexts { width: parent.width }
    }
    Column {
        width: parent.width
        spacing: 12

        SectionHeading {
            width: parent.width
            symbol: "folder"
            tone: AppColors.warning
            text: Texts.translate("artworkPublishAlbumSection")
        }
        Card {
            width: parent.width
            height: albumRow.height

            AlbumPickerRow {
                id: albumRow
                width: parent.width
                radius: parent.radius
                icon.name: "folder"
                text: page.album?.title ?? Texts.translate("albumPickerNone")
                detail: page.album ? Texts.translate("albumWorksCount", {count: page.album.artworkCount})
                                   : Texts.translate("artworkPublishAlbumHint")
                onClicked: page.form.chooseAlbum()
            }
        }
    }
    Column {
        width: parent.width
        spacing: 12

        SectionHeading {
            width: parent.width
            symbol: "photo_camera"
            tone: AppColors.success
            text: Texts.translate("publishRealPhotosTitle")
        }
        FormPhotos { hint: Texts.translate("homeworkAiReviewHint") }
        Notice {
            width: parent.width
            visible: page.remark !== ""
            symbol: "info"
            tone: page.remark.startsWith("publishRealPhotosRejected") ? AppColors.danger : AppColors.warning
            text: page.remark ? Texts.translate(page.remark) : ""
        }
    }
    PublishTags { width: parent.width; form: page.form }
    PublishSettings { width: parent.width; form: page.form }
}
