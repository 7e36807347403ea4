import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Takes a list of colours that somebody has written down, and answers with it.
BottomSheet {
    id: sheet

    title: Texts.translate("beadTextImport")
    subtitle: Texts.translate("beadCustomImportHint")
    hasCloseButton: true
    onOpened: field.start()

    LongTextBox {
        id: field
        width: parent.width
        fewestLines: 4
        mostLines: 6
        placeholderText: "A01,#FF0000"
    }

    footer: FilledButton {
        Layout.fillWidth: true
        implicitHeight: 48
        text: Texts.translate("beadCustomImport")
        textWeight: 700
        enabled: field.text.trim() !== ""
        onClicked: sheet.closeWith(field.text)
    }
}
