import QtQuick
import Tessellane.Components

// The title and the description of an artwork.
Column {
    spacing: 12

    FormLine {
        name: "title"
        label: Texts.translate("publishFieldTitle")
        isRequired: true
        placeholderText: Texts.translate("publishFieldTitleHint")
        lengthLimit: 50
        showsCounter: true
    }
    FormText {
        name: "description"
        label: Texts.translate("publishFieldDescription")
        placeholderText: Texts.translate("publishFieldDescriptionHint")
        fewestLines: 4
        lengthLimit: 500
    }
}
