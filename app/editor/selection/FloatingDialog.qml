import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Asks what becomes of cells that would vanish. Answers "putDown" or "giveUp", or nothing to go on with them.
LayerDialog {
    id: dialog

    title: Texts.translate("discardFloatingTitle")
    // A press beside it is no answer.
    closePolicy: T.Popup.CloseOnEscape
    defaultAction: putDownButton
    actions: [
        TextButton {
            text: Texts.translate("discardFloatingConfirm")
            inkColor: AppColors.danger
            onClicked: dialog.closeWith("giveUp")
        },
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        FilledButton {
            id: putDownButton
            text: Texts.translate("toolOptApply")
            textWeight: 700
            onClicked: dialog.closeWith("putDown")
        }
    ]

    Label {
        width: parent.width
        text: Texts.translate("discardFloatingBody")
        size: 14
        leading: 1.5
        wrapMode: Text.Wrap
    }
}
