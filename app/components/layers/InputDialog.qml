import QtQuick
import Tessellane.Components

// Lets the user set or write something. One button takes it, as Enter does, the other leaves all as it was.
LayerDialog {
    id: dialog

    property alias confirmText: confirmButton.text
    property alias confirmIcon: confirmButton.icon.name
    property alias canConfirm: confirmButton.enabled

    signal confirmed()

    isPersonal: true
    defaultAction: confirmButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.leave()
        },
        FilledButton {
            id: confirmButton
            text: Texts.translate("confirm")
            textWeight: 700
            onClicked: dialog.confirmed()
        }
    ]
}
