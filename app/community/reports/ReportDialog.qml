import QtQuick
import Tessellane.Components
import Tessellane.Community

// Tells the moderators of something: `{targetType: "comment", targetId: 5}`. Answers true once they have it.
FormDialog {
    id: dialog

    property alias targetType: report.targetType
    property alias targetId: report.targetId
    property alias evidence: report.evidence
    readonly property string target: Texts.translate(({
        artwork: "reportTargetArtwork", topic: "reportTargetTopic", comment: "reportTargetComment",
        inspiration: "reportTargetInspiration", tip: "reportTargetTip", aiContent: "reportTargetAiContent"
    })[targetType])
    readonly property var reasons: report.reasons.value

    title: Texts.translate("reportDialogTitle", {target})
    preferredWidth: 468
    sendLabel: Texts.translate("reportDialogSubmit")
    form: ReportForm { id: report }

    ProgressRing {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: report.reasons.loading && !dialog.reasons
        size: 28
    }
    Loader {
        width: parent.width
        active: !dialog.reasons && report.reasons.failure !== ""
        visible: active
        sourceComponent: LoadFailedView {
            failure: report.reasons.failure
            onRetry: report.reasons.refresh()
        }
    }
    Label {
        width: parent.width
        visible: Boolean(dialog.reasons)
        text: Texts.translate("reportDialogDescription", {target: dialog.target})
        leading: 1.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    FormChoice {
        name: "reason"
        visible: Boolean(dialog.reasons)
        options: (dialog.reasons ?? []).map(reason => ({value: reason.value,
                                                        label: ReportReasons.textOf(reason.value, reason.label)}))
    }
    FormText {
        name: "detail"
        visible: Boolean(dialog.reasons)
        label: Texts.translate("reportDialogDetailLabel")
        placeholderText: Texts.translate("reportDialogDetailHint")
        lengthLimit: 500
    }
}
