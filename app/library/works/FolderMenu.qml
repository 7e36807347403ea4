import Tessellane.Components

// What can be done with a folder. Answers with the name of what does it.
PopupMenu {
    required property var folder

    minimumWidth: 200
    entries: [
        {value: "editFolder", icon: "edit", label: Texts.translate("libraryEditFolder")},
        {value: "createFolder", icon: "create_new_folder", label: Texts.translate("libraryCreateSubfolder")},
        {value: "moveFolder", icon: "drive_file_move", label: Texts.translate("libraryMoveFolder")},
        {divider: true},
        {value: "removeFolder", icon: "delete_outline", label: Texts.translate("libraryDeleteFolder"),
         destructive: true}
    ]
}
