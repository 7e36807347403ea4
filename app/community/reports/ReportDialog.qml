import QtQuick
import Tessellane.Components
import Tessellane.Community

// Tells the moderators of something: `{targetType: "comment", targetId: 5}`. Answers true once they have it.
LayerDialog {
    id: dialog

    property alias targetType: form.targetType
    property alias targetId: form.targetId
    property alias evidence: form.evidence
    readonly property string target: Texts.translate(({
        artwork: "reportTargetArtwork", topic: "reportTargetTopic", comment: "reportTargetComment",
        inspiration: "reportTargetInspiration", tip: "reportTargetTip", aiContent: "reportTargetAiContent"
    })[targetType])

    title: Texts.translate("reportDialogTitle", {target})
    preferredWidth: 468
    contentSpacing: 16
    dismissible: !form.sending.running
    defaultAction: submit
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            enabled: !form.sending.running
            onClicked: dialog.close()
        },
        FilledButton {
            id: submit
            text: Texts.translate("reportDialogSubmit")
            textWeight: 700
            loading: form.sending.running
            onClicked: form.send()
        }
    ]

    ReportForm { id: form; onSent: dialog.closeWith(true) }

    ProgressRing {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: form.reasons.loading && !form.reasons.value
        size: 28
    }
    Loader {
        width: parent.width
        active: !form.reasons.value && form.reasons.failure !== ""
        visible: active
        sourceComponent: LoadFailedView {
            failure: form.reasons.failure
            onRetry: form.reasons.refresh()
        }
    }
    Label {
        width: parent.width
        visible: choices.visible
        text: Texts.translate("reportDialogDescription", {target: dialog.target})
        leading: 1.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Flow {
        id: choices
        width: parent.width
        visible: Boolean(form.reasons.value)
        spacing: 8

        Repeater {
            model: form.reasons.value ?? []

            ChoiceChip {
                required property var modelData

                width: Math.min(implicitWidth, choices.width)
                text: ReportReasons.textOf(modelData.value, modelData.label)
                selected: modelData.value === form.reason
                onClicked: form.reason = modelData.value
            }
        }
    }
    Column {
        width: parent.width
        visible: choices.visible
        spacing: 6

        Label { text: Texts.translate("reportDialogDetailLabel"); size: 12; color: AppColors.textSecondary }
        TextBox {
            id: detail
            width: parent.width
            lengthLimit: 500
            placeholderText: Texts.translate("reportDialogDetailHint")
            text: form.detail
            onTextChanged: form.detail = text
        }
        Label {
            anchors.right: parent.right
            text: detail.length + "/" + detail.lengthLimit
            size: 12
            color: AppColors.textSecondary
        }
    }
}
