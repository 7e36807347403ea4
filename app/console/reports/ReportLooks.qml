pragma Singleton
import QtQuick
import Tessellane.Components

// How the console speaks of reports.
QtObject {
    readonly property var typeKeys: ({
        artwork: "adminReportArtwork", topic: "adminReportTopic", comment: "adminReportComment",
        inspiration: "adminReportInspiration", tip: "adminReportTip", aiContent: "adminReportAiContent"
    })
    readonly property var statusKeys: ({pending: "statusPending", processing: "statusProcessing",
                                        resolved: "statusProcessed", rejected: "statusRejected"})

    function typeText(type: string): string { return Texts.translate(typeKeys[type]) }
    function statusText(status: string): string { return Texts.translate(statusKeys[status]) }
    function statusTone(status: string): color {
        return ({pending: AppColors.warning, processing: AppColors.accent, resolved: AppColors.success})[status]
            ?? AppColors.textSecondary
    }
    // Such as "Comment #12".
    function thingText(type: string, id: var): string {
        return Texts.translate("adminReportItemTitle", {type: typeText(type), id: String(id)})
    }
    function reporterOf(report: var): string {
        const user = report.reporter
        return !user ? report.reporterUuid
            : user.nickname.trim() || user.username.trim() || (user.publicId === undefined ? "" : "#" + user.publicId)
              || user.uuid.trim() || Texts.translate("userUnknown")
    }
}
