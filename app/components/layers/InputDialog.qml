import QtQuick
import Tessellane.Components

// Lets the user set or write something. One button takes it, as Enter does, the other leaves all as it was.
LayerDialog {
    id: dialog

    property alias confirmText: confirmButton.text
    property alias confirmIcon: confirmButton.icon.name
    property alias canConfirm: confirmButton.enabled
    readonly property alias confirmButton: confirmButton
    readonly property alias cancelButton: cancelButton

    signal confirmed()

    isPersonal: true
    defaultAction: confirmButton
    actions: [
        TextButton {
            id: cancelButton
            scheme: dialog.scheme
            text: Texts.translate("cancel")
            onClicked: dialog.leave()
        },
        FilledButton {
            id: confirmButton
            scheme: dialog.scheme
            text: Texts.translate("confirm")
            textWeight: 700
            onClicked: dialog.confirmed()
        }
    ]
}
