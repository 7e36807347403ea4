import QtQuick
import Tessellane.Components
import Tessellane.Community

// Only the field to write a comment in. CommentPanels opens it, and lets the user sign in where it answers so.
BottomSheet {
    id: sheet

    required property var target
    required property real count

    title: Texts.translate("commentWrite")
    hasCloseButton: true
    maximumWidth: 680
    onOpened: composer.write()

    CommentComposer {
        id: composer
        width: parent.width
        focus: true
        target: sheet.target
        count: sheet.count
    }
    Connections {
        target: composer.draft
        function onSent() { sheet.close() }
        function onAccountWanted() { sheet.closeWith({signIn: true}) }
    }
}
