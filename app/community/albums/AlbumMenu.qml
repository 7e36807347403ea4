import QtQuick
import Tessellane.Community
import Tessellane.Components

// Answers what its owner wants to do with an album: "sort", "edit" or "remove".
ActionMenu {
    id: menu

    required property var album

    title: album.title
    subtitle: Texts.translate("albumWorksCount", {count: album.artworkCount}) + " · "
              + Texts.translate(album.isPublic ? "albumPublic" : "albumPrivateOnlyMe")
    emblem: AlbumCover { implicitWidth: 64; implicitHeight: 64; album: menu.album }
    entries: [
        {value: "sort", icon: "photo_library", label: Texts.translate("albumManageWorks")},
        {value: "edit", icon: "edit", label: Texts.translate("albumEditInfo")},
        {value: "remove", icon: "delete_outline", label: Texts.translate("albumDeleteTitle"),
         hint: Texts.translate("albumDeleteSubtitle"), destructive: true}
    ]
}
