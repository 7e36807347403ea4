import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tessellane.Components

// Takes a list of colours that somebody has written down, and answers with it.
BottomSheet {
    id: sheet

    title: Texts.translate("beadTextImport")
    subtitle: Texts.translate("beadCustomImportHint")
    hasCloseButton: true
    onOpened: {
        field.forceActiveFocus()
        room.returnToBounds() // its first look at the caret comes before the padding
    }

    Flickable {
        id: room

        readonly property real lineHeight: 1.5 * field.size

        width: parent.width
        height: Math.max(4 * lineHeight, Math.min(field.contentHeight, 6 * lineHeight)) + 2 * field.padding
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        T.ScrollBar.vertical: ThinScrollBar {}

        T.TextArea.flickable: TextBox {
            id: field
            placeholderText: "A01,#FF0000"
        }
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
