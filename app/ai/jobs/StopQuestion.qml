import QtQuick
import Tessellane.Components

// Asks whether an AI job shall stop, as long as that is under way.
QtObject {
    id: question

    required property bool running
    property string title: Texts.translate("voziruroCancelJob")
    property string message: Texts.translate("aiConvertCancelConfirm")
    property string confirmLabel: Texts.translate("voziruroCancelJob")
    property Layer layer

    signal confirmed()

    function ask() {
        layer = Layers.open("Tessellane.Components/ConfirmDialog", {
            title,
            message,
            confirmLabel,
            cancelLabel: Texts.translate("voziruroKeepWaiting"),
            destructive: true
        }, isSure => { if (isSure) question?.confirmed() })
    }

    onRunningChanged: if (!running) layer?.close() // the picture was faster
}
