import QtQuick
import Tessellane.Components
import Tessellane.Console

// What people have reported to the moderators.
ConsolePage {
    id: page

    title: Texts.translate("adminReportManagement")
    list: reports
    parts: [{value: 1, label: Texts.translate("statusPending")}, {value: 2, label: Texts.translate("statusProcessing")},
            {value: 3, label: Texts.translate("statusProcessed")}, {value: 4, label: Texts.translate("statusRejected")},
            {value: 0, label: Texts.translate("adminAll")}]
    searchHint: Texts.translate("adminReportSearchHint")
    choices: ChipChoice {
        width: parent.width
        options: [{value: 0, label: Texts.translate("adminFilterAllTypes")}].concat(
            [["artwork", 1], ["topic", 2], ["comment", 3], ["inspiration", 4], ["tip", 6], ["aiContent", 10]]
                .map(([type, code]) => ({value: code, label: ReportLooks.typeText(type)})))
        current: reports.targetType
        onChosen: value => reports.targetType = value
    }
    emptyIcon: "flag"
    emptyText: Texts.translate("adminReportEmptyTab", {label: parts.find(part => part.value === reports.part).label})
    delegate: ReviewCard {
        id: card

        function openReport() {
            Layers.open("Tessellane.Console/ReportSheet", {detail: reports.detailOf(modelData.id)})
        }

        queue: reports
        hasLog: false
        tools: DecisionButton {
            text: Texts.translate("adminDetail")
            icon.name: "open_in_new"
            onClicked: card.openReport()
        }

        ReportView { width: parent.width; report: card.modelData; onClicked: card.openReport() }
    }

    ReportReviews { id: reports; part: 1 }
}
