import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Console

// What somebody has reported, and why.
Column {
    id: view

    required property var report // an AdminReport
    readonly property string name:
        report.target?.title.trim() || ReportLooks.thingText(report.targetType, report.targetId)

    signal clicked()

    spacing: 6

    ReviewedTitle {
        width: parent.width
        text: view.name
        status: ReportLooks.statusText(view.report.status)
        tone: ReportLooks.statusTone(view.report.status)
        onClicked: view.clicked()
    }
    Label {
        width: parent.width
        text: Texts.translate("adminReportItemMeta", {
            id: String(view.report.id), type: ReportLooks.typeText(view.report.targetType),
            reporter: ReportLooks.reporterOf(view.report)
        })
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Label {
        width: parent.width
        visible: view.report.reasonType > 0
        text: ReportReasons.textOf(view.report.reasonType, "")
        font.weight: 600
        wrapMode: Text.Wrap
    }
    ReviewedText {
        width: parent.width
        text: view.report.reasonDetail.trim() || Texts.translate("adminReportNoExtraNote")
        wrapMode: Text.Wrap
    }
    Label {
        text: ReviewLooks.formatAdminDateTime(view.report.createdAt, true) || "-"
        size: 12
        color: AppColors.textSecondary
    }
}
