import QtQuick
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Settings

// Answers with the key that the user presses.
LayerDialog {
    id: dialog

    property alias forSystem: recorder.forSystem
    property alias forAllPrograms: recorder.forAllPrograms

    closePolicy: T.Popup.CloseOnEscape
    contentSpacing: 8
    title: Texts.translate("shortcutRecordDialogTitle")
    actions: TextButton {
        text: Texts.translate("cancel")
        onClicked: dialog.close()
    }

    KeyRecorder {
        id: recorder
        window: dialog.parent?.Window.window ?? null
        enabled: dialog.answer === undefined
        onRecorded: key => dialog.closeWith(key)
        onRefused: reason => refusal.text = Texts.translate(reason)
    }
    Label {
        width: parent.width
        text: Texts.translate("shortcutRecordDialogBody")
        leading: 1.5
        wrapMode: Text.Wrap
    }
    Label {
        id: refusal
        width: parent.width
        visible: text !== ""
        color: AppColors.danger
        wrapMode: Text.Wrap
    }
}
