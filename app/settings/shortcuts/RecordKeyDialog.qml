import QtQuick
import Tessellane.Components
import Tessellane.Settings

// Answers with the key that the user presses. Escape is one, too, so only the button leaves without.
LayerDialog {
    id: dialog

    property alias forSystem: recorder.forSystem

    dismissible: false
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
        onRefused: refusal.visible = true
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
        visible: false
        text: Texts.translate("shortcutUnsupportedMessage")
        color: AppColors.danger
        wrapMode: Text.Wrap
    }
}
