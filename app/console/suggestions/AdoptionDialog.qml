import QtQuick
import Tessellane.Components
import Tessellane.Console

// Asks how much a suggestion matters, which is what its author gets for it, and what he shall read.
RemarkDialog {
    id: dialog

    property int tier: written?.tier ?? 2

    outcome: ({tier, reply: remark})
    remark: written?.reply ?? ""

    FieldLabel { text: Texts.translate("suggestionAdminAdoptTier") }
    ChoiceChips {
        width: parent.width
        options: ["suggestionAdoptTier1", "suggestionAdoptTier2", "suggestionAdoptTier3"]
            .map((key, place) => ({value: place + 1, label: Texts.translate(key)}))
        current: dialog.tier
        onChosen: value => dialog.tier = value
    }
}
