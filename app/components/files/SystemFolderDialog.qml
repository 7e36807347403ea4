import QtQuick
import QtQuick.Dialogs

// The system's dialog for folders. Layers opens it and hands on the address that it answers.
Item {
    id: view

    property alias title: dialog.title
    property alias startFolder: dialog.currentFolder
    property var answer

    signal closed()

    function open() { dialog.open() }

    FolderDialog {
        id: dialog
        onAccepted: {
            view.answer = [selectedFolder]
            view.closed()
        }
        onRejected: view.closed()
    }
}
