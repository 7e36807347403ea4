import QtQuick
import Tessellane.Components

// Tells where a file has been saved.
LayerDialog {
    id: dialog

    property string message
    property string locationText

    title: Texts.translate("backupSaveSuccessTitle")
    contentSpacing: 12
    defaultAction: confirmButton
    actions: [
        TextButton {
            text: Texts.translate("backupCopyPath")
            visible: dialog.locationText !== ""
            onClicked: {
                Clipboard.copy(dialog.locationText)
                Layers.showToast(Texts.translate("backupPathCopied"))
            }
        },
        FilledButton {
            id: confirmButton
            text: Texts.translate("confirm")
            onClicked: dialog.close()
        }
    ]

    Label {
        width: parent.width
        text: dialog.message
        size: 14
        leading: 1.5
        wrapMode: Text.Wrap
    }
    Column {
        width: parent.width
        visible: dialog.locationText !== ""
        spacing: 8

        Label {
            width: parent.width
            text: Texts.translate("backupSavedLocationLabel")
            font.weight: 700
            wrapMode: Text.Wrap
        }
        SelectableLabel {
            width: parent.width
            text: dialog.locationText
        }
    }
}
