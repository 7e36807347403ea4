import QtQuick
import Tessellane.Components
import Tessellane.Community

// Only the field to write a comment in. CommentPanels opens it.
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
    }
}
