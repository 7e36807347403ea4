import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Where the user shows what he has made after a published work, or changes what he has shown of it.
FormPage {
    id: page

    required property var artworkId
    property string taskId
    property string artworkTitle
    property string authorName

    title: Texts.translate(written.isUpdate ? "homeworkEdit" : "homeworkSubmitAction")
    sendLabel: Texts.translate(written.isUpdate ? "homeworkSaveChanges" : "homeworkPublish")
    sendingLabel: Texts.translate(written.isUpdate ? "homeworkSavingChanges" : "homeworkPublishing")
    form: HomeworkForm {
        id: written
        artworkId: page.artworkId
        taskId: page.taskId
        photos: PhotoList {}
    }

    HomeworkIntro {
        width: parent.width
        form: written
        artworkTitle: page.artworkTitle
        authorName: page.authorName
    }
    FormPhotos {
        title: Texts.translate("homeworkPhotosTitle")
        hint: Texts.translate("homeworkPhotosHint")
    }
    FormText {
        name: "notes"
        label: Texts.translate("homeworkNotesTitle")
        placeholderText: Texts.translate("homeworkNotesPlaceholder")
        fewestLines: 4
        lengthLimit: 500
    }
    Notice {
        width: parent.width
        symbol: "verified"
        tone: AppColors.success
        text: Texts.translate("homeworkAiReviewHint")
    }
}
