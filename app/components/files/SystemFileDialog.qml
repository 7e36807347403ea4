import QtQuick
import QtQuick.Dialogs
import Tessellane.Components

// The system's dialog for files. Layers opens it and hands on the addresses that it answers.
Item {
    id: view

    property string title
    property url startFolder
    property var extensions: []
    property bool several: false
    // The file that is proposed, where one is to be saved.
    property url newFile
    readonly property bool saves: newFile.toString() !== ""
    property var answer
    property Item focusedBefore

    signal closed()

    function open() {
        focusedBefore = Window.activeFocusItem
        if (saves)
            dialog.selectedFile = newFile
        dialog.open()
    }

    // Where the system has no such dialog, Qt shows its own in the window, and then leaves the keyboard nowhere.
    onClosed: focusedBefore?.forceActiveFocus(focusedBefore.focusReason ?? Qt.OtherFocusReason)

    FileDialog {
        id: dialog
        title: view.title || Texts.translate("fileDialogOpen") // else it has an empty title bar
        currentFolder: view.startFolder
        fileMode: view.saves ? FileDialog.SaveFile : view.several ? FileDialog.OpenFiles : FileDialog.OpenFile
        // Cameras write their names in capitals, and some systems tell these apart.
        nameFilters: [view.extensions.join(", ").toUpperCase() + " ("
                      + view.extensions.map(extension => `*.${extension} *.${extension.toUpperCase()}`).join(" ") + ")"]
        options: FileDialog.HideNameFilterDetails
        defaultSuffix: view.saves ? view.extensions[0] : ""
        onAccepted: {
            view.answer = Array.from(selectedFiles)
            view.closed()
        }
        onRejected: view.closed()
    }
}
