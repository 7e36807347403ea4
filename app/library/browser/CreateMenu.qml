import QtQuick
import Tessellane.Components

// Asks what to make, and tells where it will lie. Answers "work" or "folder".
ActionMenu {
    id: menu

    property string place

    y: above ? -height - 8 : (parent?.height ?? 0) + 6
    minimumWidth: 220
    header: Label {
        leftPadding: 12
        rightPadding: 12
        bottomPadding: 6
        topPadding: 6
        text: Texts.translate("libraryCreateIn", {place: menu.place || Texts.translate("libraryRootFolder")})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
    entries: [
        {value: "work", icon: "grid_on", label: Texts.translate("libraryCreateWork"),
         hint: Texts.translate("libraryCreateWorkHint")},
        {value: "folder", icon: "create_new_folder", label: Texts.translate("libraryCreateFolder"),
         hint: Texts.translate("libraryCreateFolderHint")}
    ]
}
