import QtQuick
import Tessellane.Components

// Shows a text that the user can take along, such as an address.
LayerDialog {
    id: dialog

    property alias text: label.text
    // The e-mail address of whoever one can write to instead.
    property string recipient

    function copy() {
        Clipboard.copy(text)
        close()
        Layers.showToast(Texts.translate("commonCopied"))
    }
    function write() {
        close()
        WebPages.open("mailto:" + recipient + "?subject="
                      + encodeURIComponent("Tessellane Guild Support")) // whatever the user's language
    }

    defaultAction: mainButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        TextButton {
            visible: dialog.recipient !== ""
            text: Texts.translate("commonCopy")
            onClicked: dialog.copy()
        },
        FilledButton {
            id: mainButton
            text: Texts.translate(dialog.recipient ? "contactUsNow" : "commonCopy")
            onClicked: dialog.recipient ? dialog.write() : dialog.copy()
        }
    ]

    SelectableLabel {
        id: label
        width: parent.width
        size: 15
        font.weight: 600
    }
}
