import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// What stands above the colours, and lets the user choose among them.
Column {
    id: head

    required property RequirementColors colors
    readonly property var requirement: colors.requirement
    readonly property var sources: requirement.sources

    signal stockWanted()

    spacing: 12
    bottomPadding: 8

    Label {
        width: parent.width
        text: head.sources.length === 1 ? head.sources[0].title || Texts.translate("beadRequirementUnnamedTask")
                                        : Texts.translate("beadRequirementSourceCount", {count: head.sources.length})
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
        maximumLineCount: 4
        elide: Text.ElideRight
    }
    Flow {
        width: parent.width
        spacing: 6

        Repeater {
            model: head.requirement.brands

            ToneLabel {
                required property var modelData

                maximumWidth: head.width
                text: modelData.name
            }
        }
    }
    RequirementSummary {
        width: parent.width
        requirement: head.requirement
        isBuying: head.colors.buying.running
        onBuyWanted: head.colors.buyMissing()
    }
    RequirementNotices {
        width: parent.width
        visible: implicitHeight > 0
        requirement: head.requirement
        onStockWanted: head.stockWanted()
    }
    SearchInputField {
        width: parent.width
        visible: head.requirement.totals.colors > 20 || text !== ""
        placeholderText: Texts.translate("beadSearchHint")
        onTextChanged: head.colors.search = text
    }
    Flow {
        width: parent.width
        spacing: 7

        Repeater {
            model: [{value: "all", label: "communityTabAll"}, {value: "shortage", label: "beadRequirementFilterShort"},
                    {value: "enough", label: "beadRequirementStatusEnough"},
                    {value: "completed", label: "workflowStatusDone"}]

            ChoiceChip {
                required property var modelData
                readonly property int count: head.colors.counts[modelData.value]

                visible: count > 0 || modelData.value !== "completed"
                text: Texts.translate(modelData.label) + " " + count
                selected: head.colors.filter === modelData.value
                onClicked: head.colors.filter = modelData.value
            }
        }
    }
}
