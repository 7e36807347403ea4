import QtQuick
import Tessellane.Components

// What can be done with a folder. Answers with the name of what does it.
ActionMenu {
    id: menu

    required property var folder
    // What lies in it.
    property string countText

    minimumWidth: 200
    header: Column {
        padding: 6
        spacing: 2

        Label {
            width: parent.width - 12
            leftPadding: 6
            text: menu.folder.path
            size: 13
            font.weight: 700
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width - 12
            leftPadding: 6
            text: menu.countText
            size: 11.5
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
    entries: [
        {value: "open", icon: "folder_open", label: Texts.translate("libraryOpenFolder")},
        {value: "createFolder", icon: "create_new_folder", label: Texts.translate("libraryNewSubfolder")},
        {value: "editFolder", icon: "drive_file_rename_outline", label: Texts.translate("assetsRename")},
        {value: "moveFolder", icon: "drive_file_move", label: Texts.translate("libraryMoveFolder")},
        {divider: true},
        {value: "removeFolder", icon: "delete_outline", label: Texts.translate("libraryDeleteFolder"),
         destructive: true}
    ]
}
