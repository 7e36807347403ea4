import QtQuick
import Tessellane.Components

// What its owner can do with an album. Answers "sort", "edit" or "remove".
BottomSheet {
    id: sheet

    required property var album

    title: album.title
    maximumWidth: 520

    Repeater {
        model: [{value: "sort", icon: "photo_library", label: Texts.translate("albumManageWorks")},
                {value: "edit", icon: "edit", label: Texts.translate("albumEditInfo")},
                {value: "remove", icon: "delete_outline", label: Texts.translate("albumDeleteTitle"), destructive: true}]

        PopupMenuRow {
            required property var modelData

            width: parent?.width ?? 0 // none any more when the sheet goes
            entry: modelData
            onClicked: sheet.closeWith(modelData.value)
        }
    }
}
