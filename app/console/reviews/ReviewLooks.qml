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

    // A time in the zone of this computer. A text that is none stays as it is.
    function formatAdminDateTime(time: var, includeTime = false, includeSeconds = false): string {
        if (!time)
            return ""
        const moment = typeof time === "string" ? new Date(time.replace(" ", "T")) : time
        return isNaN(moment) ? time
            : Qt.formatDateTime(moment, includeSeconds ? "yyyy-MM-dd HH:mm:ss"
                                        : includeTime ? "yyyy-MM-dd HH:mm" : "yyyy-MM-dd")
    }
}
