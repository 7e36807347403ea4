import QtQuick
import Tessellane.Components

// Asks whether an AI job shall stop, as long as that is under way.
QtObject {
    id: question

    required property bool running
    property Layer layer

    signal confirmed()

    function ask() {
        layer = Layers.open("Tessellane.Components/ConfirmDialog", {
            title: Texts.translate("voziruroCancelJob"),
            message: Texts.translate("aiConvertCancelConfirm"),
            confirmLabel: Texts.translate("voziruroCancelJob"),
            cancelLabel: Texts.translate("voziruroKeepWaiting"),
            destructive: true
        }, isSure => { if (isSure) question?.confirmed() })
    }

    onRunningChanged: if (!running) layer?.close() // the picture was faster
}
