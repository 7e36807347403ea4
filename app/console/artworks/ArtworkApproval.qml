import QtQuick
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Console

// Asks what else a moderator wants to say of a work that everybody shall see. Answers with what is written.
RemarkDialog {
    id: dialog

    outcome: ({remark, weight: weight.text, tags: tags.text})
    firstLine: Texts.translate("adminArtworkItemLabel", {title: subject})
    remark: written?.remark ?? ""
    closePolicy: T.Popup.CloseOnEscape // a stray click would lose the tags

    TextInputField {
        id: weight
        width: parent.width
        label: Texts.translate("adminArtworkRecommendWeight")
        placeholderText: "0"
        inputMethodHints: Qt.ImhFormattedNumbersOnly
        lengthLimit: 9
        filter: text => text.replace(/[^\d-]/g, "")
        text: dialog.written?.weight ?? (dialog.entry.weightScore || "")
    }
    TextInputField {
        id: tags
        width: parent.width
        label: Texts.translate("adminArtworkOpsTags")
        placeholderText: Texts.translate("adminArtworkTagsHint")
        text: dialog.written?.tags ?? dialog.entry.editorialTags.join(", ")
    }
}
