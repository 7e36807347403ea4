import QtQuick
import Tessellane.Components
import Tessellane.Community
import Tessellane.Publishing

Page {
    id: page

    required property PublishForm form

    signal retry()

    title: Texts.translate(form.isUpdate ? "updateTitle" : "publishTitle")
    subtitle: Texts.translate("publishSubtitle")

    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: page.form.isReady ? entries : page.form.loading.failure ? failed : loading

        Component {
            id: loading
            Item { ProgressRing { anchors.centerIn: parent; size: 36 } }
        }
        Component {
            id: failed
            LoadFailedView {
                topPadding: 60
                failure: page.form.loading.failure
                onRetry: page.retry()
            }
        }
        Component {
            id: entries
            FocusScope {
                ScrollingColumn {
                    anchors { fill: parent; bottomMargin: foot.height }
                    focus: true
                    margin: Math.max(16, (width - 560) / 2)
                    spacing: 20
                    enabled: !page.form.sending.running

                    Item { width: 1; height: 1 }
                    PublishPreview { width: parent.width; form: page.form }
                    Column {
                        width: parent.width
                        spacing: 12

                        SettingTitle { width: parent.width; text: Texts.translate("publishSectionArtworkInfo") }
                        ArtworkTexts { width: parent.width; form: page.form }
                    }
                    Column {
                        width: parent.width
                        spacing: 8

                        SettingTitle { width: parent.width; text: Texts.translate("artworkPublishAlbumSection") }
                        AlbumPickerRow {
                            width: parent.width
                            icon.name: "folder"
                            text: page.form.album?.title ?? Texts.translate("albumPickerNone")
                            detail: page.form.album
                                ? Texts.translate("albumWorksCount", {count: page.form.album.artworkCount})
                                : Texts.translate("artworkPublishAlbumHint")
                            onClicked: page.form.chooseAlbum()
                        }
                    }
                    PhotoGrid {
                        width: parent.width
                        photos: page.form.photos
                        title: Texts.translate("publishRealPhotosTitle")
                        hint: Texts.translate("publishRealPhotosHint")
                    }
                    Notice {
                        width: parent.width
                        visible: page.form.photosRemark !== ""
                        symbol: "info"
                        tone: page.form.photosRemark.startsWith("publishRealPhotosRejected") ? AppColors.danger
                                                                                            : AppColors.warning
                        text: page.form.photosRemark ? Texts.translate(page.form.photosRemark) : ""
                    }
                    PublishTags { width: parent.width; form: page.form }
                    PublishSettings { width: parent.width; form: page.form }
                    Item { width: 1; height: 8 }
                }
                SendingSign { anchors.bottom: foot.top; photos: page.form.photos }
                PageFoot {
                    id: foot
                    text: Texts.translate(page.form.isUpdate ? "updateSubmit" : "publishSubmit")
                    loading: page.form.sending.running
                    onClicked: page.form.submit()
                }
            }
        }
    }
}
