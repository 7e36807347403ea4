import Tessellane.Components

// Asks what to make, and tells where it will lie. Answers "work" or "folder".
ActionMenu {
    property string place

    y: above ? -height - 8 : (parent?.height ?? 0) + 6
    minimumWidth: 220
    title: Texts.translate("libraryCreateMenuTitle")
    subtitle: Texts.translate("libraryCreateIn", {place: place || Texts.translate("libraryRootFolder")})
    entries: [
        {value: "work", icon: "add", label: Texts.translate("libraryCreateWork"),
         hint: Texts.translate("libraryCreateWorkHint")},
        {value: "folder", icon: "create_new_folder", label: Texts.translate("libraryCreateFolder"),
         hint: Texts.translate("libraryCreateFolderHint")}
    ]
}
