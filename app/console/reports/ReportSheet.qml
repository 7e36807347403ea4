import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Console

// A report with all that is known of it. Whatever helps to find the reported thing can be copied.
ReviewSheet {
    id: sheet

    title: Texts.translate("adminReportInfo")
    summary: Column {
        id: column

        readonly property var report: sheet.detail.value
        readonly property var target: report.target
        // Where one can see the reported thing: [route, values, label].
        readonly property var place: {
            const works = "adminReportOpenArtwork"
            if (report.targetType === "artwork")
                return ["artworkDetail", {artworkId: report.targetId}, works]
            if (report.targetType === "topic")
                return ["topicDetail", {topicId: report.targetId}, "adminReportOpenTopic"]
            return report.targetType === "tip" && target?.parentId
                ? ["artworkDetail", {artworkId: target.parentId}, works] : null
        }

        spacing: 12

        component Fact: Item {
            id: fact

            property string label
            property string value

            width: column.width
            height: Math.max(name.height, words.height)

            Label {
                id: name
                width: 96
                text: fact.label
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            SelectableLabel { id: words; x: 108; width: parent.width - x; text: fact.value }
        }

        FactChips {
            width: parent.width
            facts: [
                Texts.translate("adminEntryId", {id: String(column.report.id)}),
                Texts.translate("adminStatusLabel", {status: ReportLooks.statusText(column.report.status)}),
                Texts.translate("adminReportTypeLabel", {type: ReportLooks.typeText(column.report.targetType)}),
                Texts.translate("adminReportReasonType", {
                    type: ReportReasons.textOf(column.report.reasonType, "")
                })
            ]
        }
        Fact { label: Texts.translate("adminReporter"); value: ReportLooks.reporterOf(column.report) }
        Fact {
            label: Texts.translate("adminReportTime")
            value: ReviewLooks.formatAdminDateTime(column.report.createdAt, true) || "-"
        }
        Fact {
            label: Texts.translate("adminReportExtraNote")
            value: column.report.reasonDetail.trim() ? column.report.reasonDetail : Texts.translate("adminNone")
        }
        Fact {
            label: Texts.translate("adminReportResult")
            value: column.report.disposeResult.trim() ? column.report.disposeResult : Texts.translate("adminNone")
        }
        SectionTitle { topPadding: 8; text: Texts.translate("adminReportTargetContent"); size: 16 }
        Fact {
            label: Texts.translate("adminFieldTitle")
            value: column.target?.title.trim() ? column.target.title : "#" + column.report.targetId
        }
        Fact { label: Texts.translate("adminReportTargetId"); value: String(column.report.targetId) }
        Fact {
            visible: Boolean(column.target?.parentType && column.target.parentId)
            label: Texts.translate("adminReportParentContent")
            value: visible ? ReportLooks.thingText(column.target.parentType, column.target.parentId) : ""
        }
        OutlinedButton {
            visible: Boolean(column.place)
            icon.name: "open_in_new"
            text: visible ? Texts.translate(column.place[2]) : ""
            onClicked: Router.push(column.place[0], column.place[1])
        }
    }
}
