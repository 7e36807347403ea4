import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Gives a pattern of the library to the community, or changes the artwork that it is there already.
FocusScope {
    id: page

    required property string docId
    // Of the new artwork, once it is there.
    property var artworkId

    focus: true
    Component.onCompleted: writtenForm.open(docId)

    PhotoList { id: photoList }
    PublishForm {
        id: writtenForm
        photos: photoList
        onRefused: if (page.enabled) Router.back()
        onPublished: artworkId => page.artworkId = artworkId
        onUpdated: {
            Layers.showToast(Texts.translate("updateSuccess"))
            if (page.enabled) // else the user has left already
                Router.back()
        }
    }
    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: page.artworkId === undefined ? formView : resultView

        Component {
            id: formView
            PublishFormView { focus: true; form: writtenForm; onRetry: writtenForm.open(page.docId) }
        }
        Component {
            id: resultView
            PublishResult {
                focus: true
                artworkId: page.artworkId
                title: writtenForm.title.trim()
                isOriginal: writtenForm.isOriginal
                allowsDownload: writtenForm.allowsDownload
            }
        }
    }
}
