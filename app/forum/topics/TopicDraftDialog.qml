import QtQuick
import Tessellane.Components

// Asks what a draft of a topic shall be like. Answers with the {text, feedback, context}.
InputDialog {
    id: dialog

    // What the user has written already; may be empty.
    required property string context
    // Whether there is a draft that can get better.
    required property bool hasDraft
    property bool usesContext: false

    title: Texts.translate("topicCreateAiDialogTitle")
    preferredWidth: 480
    contentSpacing: 14
    confirmText: Texts.translate("topicCreateAiDialogGenerate")
    confirmIcon: "auto_awesome"
    onConfirmed: closeWith({text: idea.text, feedback: feedback.text, context: usesContext ? context : ""})

    Label {
        width: parent.width
        text: Texts.translate(dialog.hasDraft ? "topicCreateAiDialogPreviousDraft" : "topicCreateAiDialogDesc")
        leading: 1.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    TextBox {
        id: idea
        width: parent.width
        focus: true
        placeholderText: Texts.translate(dialog.hasDraft ? "topicCreateAiDialogInputHintWithDraft"
                                                         : "topicCreateAiDialogInputHint")
    }
    TextInputField {
        id: feedback
        width: parent.width
        visible: dialog.hasDraft
        size: 14
        padding: 12
        iconName: "rate_review"
        placeholderText: Texts.translate("topicCreateAiDialogFeedbackHint")
    }
    OptionRow {
        isSwitch: true
        isOn: dialog.usesContext
        enabled: dialog.context !== ""
        icon.name: "edit_note"
        text: Texts.translate("topicCreateAiDialogUseCurrentInput")
        detail: Texts.translate(enabled ? "topicCreateAiDialogUseCurrentInputEnabled"
                                        : "topicCreateAiDialogUseCurrentInputDisabled")
        onClicked: dialog.usesContext = !dialog.usesContext
    }
}
