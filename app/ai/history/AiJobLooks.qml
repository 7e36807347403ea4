pragma Singleton
import QtQuick
import Tessellane.Components

// How the AI jobs are shown: their states, and what they were made from.
QtObject {
    readonly property var states: ({
        pending: {icon: "schedule", key: "voziruroJobStatusPending", tone: AppColors.warning},
        running: {icon: "autorenew", key: "voziruroJobStatusRunning", tone: AppColors.accent},
        runningPro: {icon: "autorenew", key: "aiConvertStatusRunningPro", tone: AppColors.accent},
        success: {icon: "check_circle", key: "voziruroJobStatusSuccess", tone: AppColors.success},
        failed: {icon: "error_outline", key: "voziruroJobStatusFailed", tone: AppColors.danger},
        timeout: {icon: "timer_off", key: "voziruroJobStatusTimeout", tone: AppColors.danger},
        canceled: {icon: "cancel", key: "voziruroJobStatusCanceled", tone: AppColors.textSecondary}
    })

    function stateOf(job: var): var { return states[job.status === "running" && job.isPro ? "runningPro" : job.status] }
    function titleOf(job: var): string {
        const kind = Texts.translate(job.kind === 1 ? "voziruroJobKindText"
                                     : job.kind === 2 ? "voziruroJobKindImage" : "voziruroJobKindUnknown")
        return job.width > 0 ? `${kind} · ${job.width}×${job.height}` : kind
    }
    function timeOf(job: var): string { return isNaN(job.submittedAt) ? "" : Texts.time(job.submittedAt) }
}
