import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Where the user shows what he has made after a published work, or changes what he has shown of it.
Page {
    id: page

    required property var artworkId
    property string taskId
    property string artworkTitle
    property string authorName

    title: Texts.translate(written.isUpdate ? "homeworkEdit" : "homeworkSubmitAction")
    Component.onCompleted: written.open(artworkId, taskId)

    PhotoList { id: photoList }
    HomeworkForm {
        id: written
        photos: photoList
        onRefused: if (page.enabled) Router.back()
        onSubmitted: if (page.enabled) Router.back() // else the user has left already
    }
    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: written.isReady ? entries : written.loading.failure ? failed : loading

        Component {
            id: loading
            Item { ProgressRing { anchors.centerIn: parent; size: 36 } }
        }
        Component {
            id: failed
            LoadFailedView {
                topPadding: 60
                failure: written.loading.failure
                onRetry: written.open(page.artworkId, page.taskId)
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
                    enabled: !written.sending.running

                    Item { width: 1; height: 1 }
                    HomeworkIntro {
                        width: parent.width
                        form: written
                        artworkTitle: page.artworkTitle
                        authorName: page.authorName
                    }
                    PhotoGrid {
                        width: parent.width
                        photos: photoList
                        title: Texts.translate("homeworkPhotosTitle")
                        hint: Texts.translate("homeworkPhotosHint")
                    }
                    Column {
                        width: parent.width
                        spacing: 10

                        SettingTitle { width: parent.width; text: Texts.translate("homeworkNotesTitle") }
                        TextBox {
                            width: parent.width
                            fewestLines: 4
                            lengthLimit: 500
                            placeholderText: Texts.translate("homeworkNotesPlaceholder")
                            Accessible.name: Texts.translate("homeworkNotesTitle")
                            text: written.notes
                            onTextChanged: written.notes = text
                        }
                    }
                    Notice {
                        width: parent.width
                        symbol: "verified"
                        tone: AppColors.success
                        text: Texts.translate("homeworkAiReviewHint")
                    }
                    Item { width: 1; height: 8 }
                }
                SendingSign {
                    anchors.bottom: foot.top
                    photos: photoList
                    otherwise: !written.sending.running ? ""
                        : Texts.translate(written.isUpdate ? "homeworkSavingChanges" : "homeworkPublishing")
                }
                PageFoot {
                    id: foot
                    text: Texts.translate(written.isUpdate ? "homeworkSaveChanges" : "homeworkPublish")
                    loading: written.sending.running
                    onClicked: written.submit()
                }
            }
        }
    }
}
