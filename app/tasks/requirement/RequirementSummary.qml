import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// What the needed beads come to, and how far the stock covers them.
Card {
    id: card

    // A Requirement.
    required property var requirement
    readonly property var totals: requirement.totals
    readonly property int brandCount: requirement.brands.length
    property bool isBuying: false

    signal buyWanted()

    function verdict(): string {
        if (totals.remaining === 0)
            return Texts.translate("beadRequirementAllCompleted")
        if (totals.hasUnknownStock)
            return Texts.translate("beadRequirementStatusUnknownStock")
        if (totals.neededColors > 0)
            return Texts.translate("beadRequirementCoverage",
                                   {covered: totals.coveredColors, total: totals.neededColors})
        return Texts.translate("beadRequirementStatusNonPalette")
    }
    function remarks(): var {
        return [
            {key: "beadRequirementShortage", count: totals.shortage, tone: AppColors.warning},
            {key: "beadRequirementShortageColors", count: totals.shortageColors, tone: AppColors.danger},
            {key: "beadRequirementMissingCount", count: totals.missingColors, tone: AppColors.danger},
            {key: "beadRequirementStatusUnknownStock", count: totals.hasUnknownStock, tone: AppColors.textSecondary},
            {key: "beadRequirementBrandCount", count: brandCount > 1 ? brandCount : 0, tone: AppColors.accentStrong}
        ].filter(remark => remark.count > 0)
    }

    implicitHeight: column.implicitHeight + 32

    ColumnLayout {
        id: column
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: 16 }
        spacing: 10

        GridLayout {
            columns: card.width >= 440 ? 2 : 1
            columnSpacing: 12
            rowSpacing: 8

            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("beadRequirementRemaining", {count: card.totals.remaining})
                    size: 24
                    font.weight: 900
                    elide: Text.ElideRight
                    shrinks: true
                }
                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("beadRequirementSummaryBeads", {count: card.totals.required}) + " · "
                          + Texts.translate("editorColorCount", {count: card.totals.colors})
                    size: 13
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
            ToneLabel {
                Layout.maximumWidth: 180
                text: card.verdict()
            }
        }
        TaskProgressBar {
            Layout.fillWidth: true
            tone: card.totals.shortage === 0 ? AppColors.success : AppColors.warning
            share: card.totals.hasUnknownStock ? 0 : card.totals.coverage
        }
        Flow {
            Layout.fillWidth: true
            visible: marks.count > 0
            spacing: 6

            Repeater {
                id: marks
                model: card.remarks()

                ToneLabel {
                    required property var modelData

                    maximumWidth: column.width
                    text: Texts.translate(modelData.key, {count: modelData.count})
                    tone: modelData.tone
                }
            }
        }
        Notice {
            Layout.fillWidth: true
            visible: card.totals.remaining === 0 || card.totals.shortage === 0 && !card.totals.hasUnknownStock
            tone: AppColors.success
            symbol: "check_circle"
            text: Texts.translate(card.totals.remaining === 0 ? "beadRequirementAllCompletedBanner"
                                                              : "beadRequirementAllEnough")
        }
        OutlinedButton {
            Layout.fillWidth: true
            visible: card.totals.shortage > 0
            icon.name: "add_shopping_cart"
            text: Texts.translate("restockAddAction")
            loading: card.isBuying
            onClicked: card.buyWanted()
        }
    }
}
