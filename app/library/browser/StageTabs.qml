import QtQuick
import Tessellane.Components
import Tessellane.Library

// Shows only drafts or only finished works. Tells how many there are, here and in the folders below.
Row {
    id: tabs

    required property LibraryBrowser library

    spacing: 8

    Repeater {
        model: [{stage: "all", label: "communityTabAll"}, {stage: "draft", label: "workflowStatusDraft"},
                {stage: "finalized", label: "workflowStatusFinalized"}]

        ChoiceChip {
            required property var modelData

            text: Texts.translate(modelData.label) + " " + tabs.library.counts[modelData.stage]
            selected: tabs.library.stage === modelData.stage
            onClicked: tabs.library.stage = modelData.stage
        }
    }
}
