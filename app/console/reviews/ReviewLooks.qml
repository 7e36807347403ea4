pragma Singleton
import QtQuick
import Tessellane.Components

// How far the review of something is, and who sees it now.
QtObject {
    readonly property var statusKeys: ({
        reviewing: "adminStatusReviewing", normal: "adminStatusNormal", "private": "adminStatusPrivate",
        selfOnly: "adminStatusSelfOnly", takenDown: "adminStatusTakenDown", disabled: "adminStatusTakenDown"
    })
    readonly property var stageKeys: ({
        pending: "adminStagePending", preReview: "adminStagePreReview", aiReview: "adminStageAiReview",
        manualReview: "adminStageManualReview", completed: "adminStageCompleted", toReview: "adminToReview",
        unknown: "adminUnknown"
    })

    function statusText(status: string): string { return Texts.translate(statusKeys[status]) }
    function stageText(stage: string): string { return Texts.translate(stageKeys[stage]) }
    function statusTone(status: string): color {
        return ({normal: AppColors.success, reviewing: AppColors.warning, "private": AppColors.textSecondary,
                 selfOnly: AppColors.textSecondary})[status] ?? AppColors.danger
    }

    // For times as the server writes them, such as "2030-05-01 23:59:59".
    function momentOf(time: string): var { return new Date(time.replace(" ", "T")) }
    function isPast(time: string): bool { return momentOf(time) < new Date() }

    // A time in the zone of this computer. A text that is none stays as it is.
    function formatAdminDateTime(time: var, includeTime = false, includeSeconds = false): string {
        if (!time)
            return ""
        const moment = typeof time === "string" ? momentOf(time) : time
        return isNaN(moment) ? time
            : Qt.formatDateTime(moment, includeSeconds ? "yyyy-MM-dd HH:mm:ss"
                                        : includeTime ? "yyyy-MM-dd HH:mm" : "yyyy-MM-dd")
    }
}
