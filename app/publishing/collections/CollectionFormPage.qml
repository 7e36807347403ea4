import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Lets the owner of a collection write about it, or delete it.
FormPage {
    id: page

    required property var collection

    title: Texts.translate("collectionEditTitle")
    canSend: !written.removing.running
    form: CollectionForm {
        id: written
        collection: page.collection
        onRemoved: page.leave()
    }

    FormLine {
        name: "title"
        focus: true
        label: Texts.translate("collectionFieldName")
        placeholderText: Texts.translate("collectionFieldNameHint")
        onAccepted: written.submit()
    }
    FormText {
        name: "description"
        label: Texts.translate("albumFormDescLabel")
        placeholderText: Texts.translate("collectionFieldDescHint")
        lengthLimit: 45
    }
    OutlinedButton {
        width: parent.width
        loading: written.removing.running
        color: AppColors.danger
        icon.name: "delete_outline"
        text: Texts.translate("collectionDeleteTitle")
        onClicked: written.remove()
    }
}
