import QtQuick
import QtQuick.Dialogs

// The system's dialog for folders. Layers opens it and hands on the address that it answers.
Item {
    id: view

    property alias title: dialog.title
    property alias startFolder: dialog.currentFolder
    property var answer
    property Item focusedBefore

    signal closed()

    function open() {
        focusedBefore = Window.activeFocusItem
        dialog.open()
    }

    onClosed: focusedBefore?.forceActiveFocus(focusedBefore.focusReason ?? Qt.OtherFocusReason) // as with files

    FolderDialog {
        id: dialog
        onAccepted: {
            view.answer = [selectedFolder]
            view.closed()
        }
        onRejected: view.closed()
    }
}
