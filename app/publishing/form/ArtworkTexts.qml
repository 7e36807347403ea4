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
    DescriptionField {
        width: parent.width
        label: Texts.translate("publishFieldDescription")
        placeholderText: Texts.translate("publishFieldDescriptionHint")
        fewestLines: 4
        lengthLimit: 500
        text: texts.form.description
        onTextChanged: texts.form.description = text
    }
}
