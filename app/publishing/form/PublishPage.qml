import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Gives a pattern of the library to the community, or changes the artwork that it is there already.
FocusScope {
    id: page

    required property string docId
    // Of the new artwork, once it is there.
    property var artworkId
    readonly property string title: body.item?.title ?? ""

    focus: true

    PublishForm {
        id: written
        docId: page.docId
        photos: PhotoList {}
        onSucceeded: artworkId => { if (!isUpdate) page.artworkId = artworkId }
    }
    Loader {
        id: body
        anchors.fill: parent
        focus: true
        sourceComponent: page.artworkId === undefined ? formView : resultView

        Component {
            id: formView
            PublishFormView { focus: true; form: written }
        }
        Component {
            id: resultView
            PublishResult {
                focus: true
                artworkId: page.artworkId
                title: written.values.title.trim()
                isOriginal: written.values.isOriginal
                allowsDownload: written.values.allowDownload
            }
        }
    }
}
