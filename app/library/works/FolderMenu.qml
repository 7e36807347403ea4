import Tessellane.Components
import Tessellane.Library

// What can be done with a folder. Answers with the name of what does it.
ActionMenu {
    id: menu

    required property var folder
    // What lies in it.
    property string countText

    minimumWidth: 200
    header: MenuTitle { name: menu.folder.name; detail: menu.countText }
    entries: [
        {value: "open", icon: "folder_open", label: Texts.translate("libraryOpenFolder")},
        {value: "editFolder", icon: "drive_file_rename_outline", label: Texts.translate("assetsRename")},
        {value: "createFolder", icon: "create_new_folder", label: Texts.translate("libraryCreateSubfolder")},
        {value: "moveFolder", icon: "drive_file_move", label: Texts.translate("libraryMoveFolder")},
        {divider: true},
        {value: "removeFolder", icon: "delete_outline", label: Texts.translate("libraryDeleteFolder"),
         destructive: true}
    ]
}
