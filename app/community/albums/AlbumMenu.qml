import QtQuick
import QtQuick.Layouts
import Tessellane.Community
import Tessellane.Components

// Answers what its owner wants to do with an album: "sort", "edit" or "remove".
BottomSheet {
    id: sheet

    required property var album

    title: album.title
    subtitle: Texts.translate("albumWorksCount", {count: album.artworkCount}) + " · "
              + Texts.translate(album.isPublic ? "albumPublic" : "albumPrivateOnlyMe")
    emblem: AlbumCover { implicitWidth: 64; implicitHeight: 64; album: sheet.album }
    maximumWidth: 520

    Repeater {
        model: [{value: "sort", icon: "photo_library", label: Texts.translate("albumManageWorks")},
                {value: "edit", icon: "edit", label: Texts.translate("albumEditInfo")},
                {value: "remove", icon: "delete_outline", label: Texts.translate("albumDeleteTitle"),
                 hint: Texts.translate("albumDeleteSubtitle"), destructive: true}]

        PopupMenuRow {
            required property var modelData

            width: parent?.width ?? 0 // none any more when the sheet goes
            entry: modelData
            onClicked: sheet.closeWith(modelData.value)
        }
    }
    footer: OutlinedButton {
        Layout.fillWidth: true
        implicitHeight: 46
        text: Texts.translate("cancel")
        onClicked: sheet.close()
    }
}
