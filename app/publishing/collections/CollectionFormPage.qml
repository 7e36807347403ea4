import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Lets the owner of a collection write about it, or delete it.
Page {
    id: page

    required property var collection

    title: Texts.translate("collectionEditTitle")

    CollectionForm {
        id: form
        collection: page.collection
        title: nameField.text
        description: descriptionField.text
        onChecked: if (titleFault) nameField.forceActiveFocus()
        onFinished: if (page.enabled) Router.back() // else the user has left already
    }

    ScrollingColumn {
        anchors { fill: parent; bottomMargin: foot.height }
        margin: Math.max(16, (page.width - 560) / 2)
        spacing: 16

        Item { width: 1; height: 1 }
        TextInputField {
            id: nameField
            width: parent.width
            focus: true
            label: Texts.translate("collectionFieldName")
            placeholderText: Texts.translate("collectionFieldNameHint")
            text: page.collection.title
            errorText: form.titleFault && Texts.translate(form.titleFault)
            onAccepted: form.save()
        }
        DescriptionField {
            id: descriptionField
            width: parent.width
            label: Texts.translate("albumFormDescLabel")
            placeholderText: Texts.translate("collectionFieldDescHint")
            lengthLimit: 45
            text: page.collection.description ?? ""
            errorText: form.descriptionFault && Texts.translate(form.descriptionFault)
        }
        OutlinedButton {
            width: parent.width
            enabled: !form.saving.running
            loading: form.removing.running
            color: AppColors.danger
            icon.name: "delete_outline"
            text: Texts.translate("collectionDeleteTitle")
            onClicked: form.remove()
        }
    }
    PageFoot {
        id: foot
        text: Texts.translate("profileSave")
        loading: form.saving.running
        canGoOn: !form.removing.running
        onClicked: form.save()
    }
}
