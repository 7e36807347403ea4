import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Asks what a draft of a topic shall be like. Answers with the {text, feedback, context}.
BlockDialog {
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
    head: RowLayout {
        width: parent.width
        spacing: 10

        TriColorMarker {}
        Label {
            Layout.fillWidth: true
            text: dialog.title
            size: 17
            font.weight: 900
            color: BlockColors.ink
            wrapMode: Text.Wrap
        }
    }

    Label {
        width: parent.width
        text: Texts.translate("topicCreateAiDialogDesc")
        leading: 1.5
        color: BlockColors.softInk
        wrapMode: Text.Wrap
    }
    Label {
        width: parent.width
        visible: dialog.hasDraft
        text: Texts.translate("topicCreateAiDialogPreviousDraft")
        size: 12
        font.weight: 800
        color: BlockColors.ink
        wrapMode: Text.Wrap
    }
    TopicTextField {
        id: idea
        width: parent.width
        focus: true
        placeholderText: Texts.translate(dialog.hasDraft ? "topicCreateAiDialogInputHintWithDraft"
                                                         : "topicCreateAiDialogInputHint")
    }
    BlockTextField {
        id: feedback
        width: parent.width
        visible: dialog.hasDraft
        iconName: "rate_review"
        placeholderText: Texts.translate("topicCreateAiDialogFeedbackHint")
    }
    BlockCheckbox {
        width: parent.width
        isTicked: dialog.usesContext
        enabled: dialog.context !== ""
        text: Texts.translate("topicCreateAiDialogUseCurrentInput")
        detail: Texts.translate(enabled ? "topicCreateAiDialogUseCurrentInputEnabled"
                                        : "topicCreateAiDialogUseCurrentInputDisabled")
        onClicked: dialog.usesContext = !dialog.usesContext
    }
}
