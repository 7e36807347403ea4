import QtQuick
import Tessellane.Components
import Tessellane.Console

// Asks what else a moderator wants to say of a work that everybody shall see. Answers with what is written, and with
// what the fields had before: colleagues may change the same meanwhile.
RemarkDialog {
    id: dialog

    readonly property string formerWeight: written?.formerWeight ?? (entry.weightScore || "")
    readonly property var formerTags: written?.formerTags ?? entry.editorialTags

    outcome: ({remark, weight: weight.text, formerWeight, tags: tags.text, formerTags})
    firstLine: entry.title.trim() ? Texts.translate("adminArtworkItemLabel", {title: subject}) : subject
    remark: written?.remark ?? ""

    TextInputField {
        id: weight
        width: parent.width
        label: Texts.translate("adminArtworkRecommendWeight")
        placeholderText: "0"
        inputMethodHints: Qt.ImhFormattedNumbersOnly
        lengthLimit: 9
        filter: text => text.replace(/[^\d-]/g, "")
        text: dialog.written?.weight ?? dialog.formerWeight
    }
    TextInputField {
        id: tags
        width: parent.width
        label: Texts.translate("adminArtworkOpsTags")
        placeholderText: Texts.translate("adminArtworkTagsHint")
        text: dialog.written?.tags ?? dialog.formerTags.join(", ")
    }
}
