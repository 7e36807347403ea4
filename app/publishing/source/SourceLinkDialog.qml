import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Asks where a pattern comes from. Answers with {url, label}, both empty for no source.
InputDialog {
    id: dialog

    property string url
    property string label

    title: Texts.translate("artworkSourceLinkTitle")
    contentSpacing: 12
    onConfirmed: {
        urlField.errorText = SourceLink.isValid(urlField.text) ? "" : Texts.translate("publishFieldSourceUrlInvalid")
        if (urlField.errorText !== "")
            return
        const link = SourceLink.linkIn(urlField.text)
        closeWith({url: link, label: link ? labelField.text.trim() : ""})
    }

    TextInputField {
        id: urlField

        property string textBefore

        width: parent.width
        focus: true
        label: Texts.translate("publishFieldSourceUrl")
        placeholderText: Texts.translate("publishFieldSourceUrlHint")
        inputMethodHints: Qt.ImhUrlCharactersOnly
        Component.onCompleted: text = textBefore = dialog.url
        // Of what is pasted, only the address stays; whoever types one needs every sign.
        onTextEdited: {
            if (length > textBefore.length + 1)
                text = SourceLink.linkIn(text.replace(textBefore, "")) || SourceLink.linkIn(text) || text
            textBefore = text
            errorText = ""
        }
    }
    Label {
        width: parent.width
        text: Texts.translate("publishSourceParseHint")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    TextInputField {
        id: labelField
        width: parent.width
        label: Texts.translate("publishFieldSourceLabel")
        placeholderText: Texts.translate("publishFieldSourceLabelHint")
        lengthLimit: 100
        showsCounter: true
        Component.onCompleted: text = dialog.label
    }
    TextButton {
        visible: dialog.url !== ""
        icon.name: "link_off"
        text: Texts.translate("publishSourceClear")
        onClicked: dialog.closeWith({url: "", label: ""})
    }
}
