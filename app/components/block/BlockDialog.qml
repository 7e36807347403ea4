import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A dialog of the block kit, which asks the user to set or write something. One button takes it, as Enter does, the
// other leaves all as it was.
LayerDialog {
    id: dialog

    property alias confirmText: confirmButton.text
    property alias confirmIcon: confirmButton.icon.name
    property alias canConfirm: confirmButton.enabled
    property alias confirmColor: confirmButton.signalColor

    signal confirmed()

    isPersonal: true
    defaultAction: confirmButton
    Component.onCompleted: contentItem.Ground.isBoard = true

    background: BlockBox { depth: 4 }
    actions: Item {
        implicitWidth: dialog.width - 48
        implicitHeight: 52 // with the shadow

        RowLayout {
            width: parent.width
            spacing: 14

            ShadowSecondaryButton {
                Layout.fillWidth: true
                Layout.preferredWidth: 1
                implicitHeight: 48
                text: Texts.translate("cancel")
                onClicked: dialog.leave()
            }
            ShadowPrimaryButton {
                id: confirmButton
                Layout.fillWidth: true
                Layout.preferredWidth: 2
                text: Texts.translate("confirm")
                onClicked: dialog.confirmed()
            }
        }
    }
}
