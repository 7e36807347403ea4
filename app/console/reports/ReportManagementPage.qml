import QtQuick
import Tessellane.Components
import Tessellane.Console

// What people have reported to the moderators.
ConsolePage {
    id: page

    title: Texts.translate("adminReportManagement")
    list: reports
    parts: [...Object.keys(ReportLooks.statusKeys).map(status => ({value: status, label: ReportLooks.statusText(status)})),
            {value: "all", label: Texts.translate("adminAll")}]
    searchHint: Texts.translate("adminReportSearchHint")
    choices: ChoiceChips {
        width: parent.width
        options: [{value: "all", label: Texts.translate("adminFilterAllTypes")},
                  ...Object.keys(ReportLooks.typeKeys).map(type => ({value: type, label: ReportLooks.typeText(type)}))]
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
        subject: view.name
        hasLog: false
        tools: DecisionButton {
            text: Texts.translate("adminDetail")
            icon.name: "open_in_new"
            onClicked: card.openReport()
        }

        ReportView { id: view; width: parent.width; report: card.modelData; onClicked: card.openReport() }
    }

    ReportReviews { id: reports; part: "pending" }
}
