import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// The title and the description of an artwork.
Column {
    id: texts

    required property ArtworkEntries form

    spacing: 12

    TextInputField {
        width: parent.width
        label: Texts.translate("publishFieldTitle")
        placeholderText: Texts.translate("publishFieldTitleHint")
        lengthLimit: 50
        showsCounter: true
        errorText: texts.form.titleFault ? Texts.translate(texts.form.titleFault) : ""
        text: texts.form.title
        onTextChanged: texts.form.title = text
    }
    Column {
        width: parent.width
        spacing: 6

        Label {
            text: Texts.translate("publishFieldDescription")
            size: 12
            color: description.activeFocus ? AppColors.accent : AppColors.textSecondary
        }
        TextBox {
            id: description
            width: parent.width
            fewestLines: 4
            lengthLimit: 500
            placeholderText: Texts.translate("publishFieldDescriptionHint")
            Accessible.name: Texts.translate("publishFieldDescription")
            text: texts.form.description
            onTextChanged: texts.form.description = text
        }
    }
}
