import QtQuick
import Tessellane.Components

// Shows a text that the user can take along, such as an address.
LayerDialog {
    id: dialog

    property alias text: label.text
    // The e-mail address of whoever one can write to instead.
    property string recipient

    defaultAction: copyButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        TextButton {
            visible: dialog.recipient !== ""
            text: Texts.translate("contactUsNow")
            onClicked: {
                dialog.close()
                WebPages.open("mailto:" + dialog.recipient + "?subject="
                              + encodeURIComponent("Tessellane Guild Support")) // whatever the user's language
            }
        },
        FilledButton {
            id: copyButton
            text: Texts.translate("commonCopy")
            onClicked: {
                Clipboard.copy(dialog.text)
                dialog.close()
                Layers.showToast(Texts.translate("commonCopied"))
            }
        }
    ]

    SelectableLabel {
        id: label
        width: parent.width
        size: 15
        font.weight: 600
    }
}
